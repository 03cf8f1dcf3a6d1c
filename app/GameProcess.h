#pragma once

#include "engine/container/Container.h"
#include "engine/device/Screen.h"
#include "engine/input/Input.h"
#include "engine/scene/Stage.h"
#include "engine/window/Lifecycle.h"

namespace Quillmere {

class DataFolder;
class IRestartable;

/// What the game needs of its device, and what outlives a restart.
struct GameProcess {
    GameProcess(IRestartable& restartable, const DataFolder& folder);

    SystemClock clock;
    Frames frames{clock};
    Lifecycle lifecycle;
    Stage stage{frames};
    Input input{frames, stage.root()};
    Screen screen;
    Container services;
};

}
