#include "world/towns/TownInstaller.h"

#include "engine/container/Container.h"
#include "world/towns/TownDataCreationService.h"
#include "world/towns/TownHallService.h"
#include "world/towns/TownLevelService.h"

namespace Quillmere {

void installTowns(Container& game) {
    game.single<TownDataCreationService>();
    game.single<TownHallService>();
    game.single<TownLevelService>();
}

}
