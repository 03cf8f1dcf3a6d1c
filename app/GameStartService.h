#pragma once

#include "engine/window/Lifecycle.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

/// Counts the starts of the game, including returns from the background.
class GameStartService : public Listener {
public:
    GameStartService(KingdomDataRepository& kingdom, Lifecycle& lifecycle)
        : _gameStarts(kingdom.Data().UserData.GameStarts) {
        _gameStarts.Increase();
        lifecycle.resumed.add(*this, [this] { _gameStarts.Increase(); });
    }

    int Starts() const { return _gameStarts.Count; }

private:
    GameStarts& _gameStarts;
};

}
