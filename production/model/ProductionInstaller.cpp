#include "production/model/ProductionInstaller.h"

#include "engine/container/Container.h"
#include "production/model/CurrencyExchangeService.h"
#include "production/model/HardCurrencyService.h"
#include "production/model/ProducerDataCreationService.h"
#include "production/model/ProducerInputCalculationService.h"
#include "production/model/ProducerLevelService.h"
#include "production/model/ProducerOutputCalculationService.h"
#include "production/model/ProducerProductionHandler.h"
#include "production/model/ProducerService.h"
#include "production/model/ProducerTapHandler.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/model/ProductionChainCreationService.h"
#include "production/model/ProductionChainPathService.h"
#include "production/model/ProductionEfficiencyService.h"
#include "production/model/SoftCurrencyService.h"
#include "production/model/TradeCalculationService.h"
#include "production/model/TradeRoadCreationService.h"

namespace Quillmere {

void installProduction(Container& game) {
    game.single<SoftCurrencyService>();
    game.single<HardCurrencyService>();
    game.single<CurrencyExchangeService>();
    game.single<ProducerOutputCalculationService>();
    game.single<ProducerInputCalculationService>();
    game.single<ProducerLevelService>();
    game.single<ProducerUpgradeService>();
    game.single<ProducerService>();
    game.single<ProducerDataCreationService>();
    game.single<ProductionEfficiencyService>();
    game.single<ProductionChainPathService>();
    game.single<ProductionChainCreationService>();
    game.single<TradeCalculationService>();
    game.single<TradeRoadCreationService>();
}

void installOpenTown(Container& view) {
    view.single<ProducerProductionHandler>().tick(&ProducerProductionHandler::Tick);
    view.single<ProducerTapHandler>().tick(&ProducerTapHandler::Tick);
}

}
