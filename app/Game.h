#pragma once

#include "app/GameRun.h"
#include "core/restart/RestartService.h"
#include "engine/device/Screen.h"
#include "engine/input/Input.h"
#include "engine/window/GameWindow.h"
#include "engine/window/Lifecycle.h"

namespace Quillmere {

/// The program: its window and what else outlives a restart.
class Game : public Listener, public IRestartable {
public:
    Game();
    ~Game() override;

    GameWindow& window() { return _window; }
    Scenes& scenes() { return _run->scenes(); }
    /// A town is open.
    bool isPlaying() const;

    void restart() override;

private:
    void installDevice();

    SystemClock _clock;
    Frames _frames{_clock};
    Lifecycle _lifecycle;
    Stage _stage{_frames};
    GameWindow _window{_frames, _stage.root()};
    Input _input{_frames, _stage.root()};
    Screen _screen;
    Container _process;
    std::unique_ptr<GameRun> _run;
    bool _restarting = false;
};

}
