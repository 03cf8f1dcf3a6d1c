#pragma once

#include "engine/scene/Scenes.h"

namespace Quillmere {

/// The game from its splash screen to the next restart, which leaves nothing of it.
class GameRun {
public:
    /// `process` holds what outlives restarts.
    explicit GameRun(Container& process);
    ~GameRun();

    Scenes& scenes() { return _scenes; }

private:
    Frames& _frames;
    Container _application;
    Container _backend{&_application};
    Scenes _scenes;
};

}
