#include "world/kingdom/KingdomInstaller.h"

#include "engine/container/Container.h"
#include "world/kingdom/KingdomCreationService.h"
#include "world/kingdom/KingdomDataService.h"
#include "world/kingdom/KingdomNavigationHandler.h"
#include "world/kingdom/RegionDataCreationService.h"
#include "world/kingdom/RegionTownsService.h"
#include "world/kingdom/TownNavigationHandler.h"

namespace Quillmere {

void installKingdom(Container& game) {
    game.single<KingdomCreationService>();
    game.single<KingdomDataService>();
    game.single<RegionDataCreationService>();
    game.single<RegionTownsService>();
    game.single<TownNavigationHandler>();
    game.single<KingdomNavigationHandler>();
}

}
