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

/// Binds the default implementations of a platform's services, which need no platform.
void installPlatform(Container& process);

/// The services of the device, and all others that outlive a restart of the game.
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
