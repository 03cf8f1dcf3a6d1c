#pragma once

#include "engine/platform/GameServices.h"
#include "engine/routines/Routine.h"

namespace Quillmere {

/// The saved games that the platform keeps for its player. Every request ends with a status, also when the platform
/// throws or does not answer in time.
class GooglePlaySavegameService : public Listener {
public:
    template<class Value>
    struct Reply {
        GameServices::Status status;
        Value value = {};

        bool ok() const { return status == GameServices::Status::Success; }
    };

    GooglePlaySavegameService(GameServices& platform, Routines& routines) : _platform(platform), _timeouts(routines) {}

    Async<Reply<GameServices::SavedGame>> OpenGameData(const QString& filename);
    Async<Reply<QByteArray>> LoadGameData(const GameServices::SavedGame& game);
    Async<Reply<GameServices::SavedGame>> SaveGame(const GameServices::SavedGame& game, const QByteArray& savedData,
                                                   double totalPlaytime);

private:
    template<class Value>
    Async<Reply<Value>> ask(const char* doing,
                            std::function<void(Delegate<GameServices::Status, const Value&>)> request);

    GameServices& _platform;
    RoutineOwner _timeouts;
};

}
