/*
 * Registers the offline earnings as single objects of the game's container, which also initialises
 * and ticks TownProductionHandler; the other two work when they are called.
 */
#include "rewards/offline/OfflineInstaller.h"

#include "engine/container/Container.h"
#include "rewards/offline/OfflineTimeHandler.h"
#include "rewards/offline/OfflineTimeService.h"
#include "rewards/offline/TownProductionHandler.h"

namespace Quillmere {

void installOfflineEarnings(Container& game) {
    game.single<OfflineTimeService>();
    game.single<TownProductionHandler>()
        .initialise(&TownProductionHandler::Initialize)
        .tick(&TownProductionHandler::Tick);
    game.single<OfflineTimeHandler>();
}

}
