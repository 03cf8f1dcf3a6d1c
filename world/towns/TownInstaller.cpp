#include "world/towns/TownInstaller.h"

#include "engine/container/Container.h"
#include "world/towns/KingdomCreationService.h"
#include "world/towns/KingdomDataService.h"
#include "world/towns/KingdomNavigationHandler.h"
#include "world/towns/RegionDataCreationService.h"
#include "world/towns/RegionTownsService.h"
#include "world/towns/TownDataCreationService.h"
#include "world/towns/TownHallService.h"
#include "world/towns/TownLevelService.h"
#include "world/towns/TownNavigationHandler.h"
#include "world/towns/TownProductionHandler.h"
#include "world/towns/TownService.h"

namespace Quillmere {

void installTowns(Container& game) {
    game.single<KingdomCreationService>();
    game.single<KingdomDataService>();
    game.single<RegionDataCreationService>();
    game.single<RegionTownsService>();
    game.single<TownDataCreationService>();
    game.single<TownHallService>();
    game.single<TownNavigationHandler>();
    game.single<KingdomNavigationHandler>();
    game.single<TownLevelService>();
    game.single<TownService>();
    game.single<TownProductionHandler>()
        .initialise(&TownProductionHandler::Initialize)
        .tick(&TownProductionHandler::Tick);
}

}
