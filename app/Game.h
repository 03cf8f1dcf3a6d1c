#pragma once

#include "engine/scene/Scenes.h"
#include "engine/window/GameWindow.h"
#include "engine/window/Lifecycle.h"

namespace Quillmere {

/// The running game: its window, and everything that a restart makes anew.
class Game : public Listener {
public:
    Game();
    ~Game();

    GameWindow& window() { return _window; }
    Scenes& scenes() { return _scenes; }

private:
    SystemClock _clock;
    Frames _frames{_clock};
    Lifecycle _lifecycle;
    Container _application;
    Stage _stage{_frames};
    GameWindow _window{_frames, _stage.root()};
    Scenes _scenes{_stage, _application};
};

}
