/*
 * Registers the calculator of time warps and the service that runs them in the game's container.
 */
#include "rewards/timewarps/TimeWarpInstaller.h"

#include "engine/container/Container.h"
#include "rewards/timewarps/TimeWarpProcessService.h"
#include "rewards/timewarps/TimeWarpService.h"

namespace Quillmere {

void installTimeWarps(Container& game) {
    game.single<TimeWarpService>();
    game.single<TimeWarpProcessService>();
}

}
