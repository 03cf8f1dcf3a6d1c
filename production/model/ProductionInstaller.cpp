#include "production/model/ProductionInstaller.h"

#include "engine/container/Container.h"
#include "production/model/ProducerDataCreationService.h"
#include "production/model/ProducerInputCalculationService.h"
#include "production/model/ProducerLevelService.h"
#include "production/model/ProducerOutputCalculationService.h"
#include "production/model/ProducerProductionHandler.h"
#include "production/model/ProducerService.h"
#include "production/model/ProducerTapHandler.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/model/ProductionBonusService.h"
#include "production/model/TownService.h"

namespace Quillmere {

void installProduction(Container& game) {
    game.single<ProducerOutputCalculationService>();
    game.single<ProducerInputCalculationService>();
    game.single<ProducerLevelService>();
    game.single<ProducerUpgradeService>();
    game.single<ProducerService>();
    game.single<ProducerDataCreationService>();
    game.single<ProductionBonusService>().tick(&ProductionBonusService::Update);
    game.single<TownService>();
}

void installOpenTown(Container& view) {
    view.single<ProducerProductionHandler>().tick(&ProducerProductionHandler::Tick);
    view.single<ProducerTapHandler>().tick(&ProducerTapHandler::Tick);
}

}
