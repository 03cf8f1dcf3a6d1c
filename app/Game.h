#pragma once

#include "app/GameProcess.h"
#include "app/GameRun.h"
#include "core/restart/RestartService.h"
#include "engine/window/GameWindow.h"
#include "engine/window/WindowPlace.h"

namespace Quillmere {

/// The program, and its window.
class Game : public Listener, public IRestartable {
public:
    explicit Game(Edition& edition = Edition::forPlayers());
    ~Game() override;

    GameWindow& window() { return _window; }
    Scenes& scenes() { return _run->scenes(); }
    /// Whether the title is gone and a town or the map is open.
    bool isPlaying() const;

    /// Pauses the game, which saves it and waits until that is done.
    void pause() { _process.lifecycle.setPaused(true); }
    void restart() override;

private:
    GameProcess _process;
    GameWindow _window{_process.frames, _process.stage.root()};
    WindowPlace _place;
    std::unique_ptr<GameRun> _run;
    bool _restarting = false;
};

}
