#include "production/chains/ChainInstaller.h"

#include "engine/container/Container.h"
#include "production/chains/ProductionChainCreationService.h"
#include "production/chains/ProductionChainPathService.h"
#include "production/chains/ProductionEfficiencyService.h"
#include "production/chains/TradeCalculationService.h"
#include "production/chains/TradeRoadCreationService.h"

namespace Quillmere {

void installChains(Container& game) {
    game.single<ProductionEfficiencyService>();
    game.single<ProductionChainPathService>();
    game.single<ProductionChainCreationService>();
    game.single<TradeCalculationService>();
    game.single<TradeRoadCreationService>();
}

}
