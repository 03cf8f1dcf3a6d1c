#pragma once

#include "app/Edition.h"
#include "engine/container/Container.h"
#include "engine/device/Screen.h"
#include "engine/input/Input.h"
#include "engine/scene/Stage.h"
#include "engine/window/Lifecycle.h"

namespace Quillmere {

class DataFolder;
class IRestartable;

/// Binds the services of a platform in the form that needs none.
void installPlatform(Container& process);

/// What the game needs of its device, and what outlives a restart.
struct GameProcess {
    GameProcess(IRestartable& restartable, const DataFolder& folder, Edition& edition = Edition::forPlayers());

    Frames frames;
    Lifecycle lifecycle;
    Stage stage{frames};
    Input input{frames, stage.root()};
    Screen screen;
    Container services;
};

}
