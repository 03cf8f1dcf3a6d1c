#include "rewards/blueprints/BluePrintInstaller.h"

#include "core/templates/ProducerTemplates.h"
#include "engine/container/Container.h"
#include "rewards/blueprints/BluePrintDropService.h"
#include "rewards/blueprints/BluePrintService.h"
#include "rewards/blueprints/ProducerBluePrintService.h"
#include "world/kingdom/KingdomDataService.h"

namespace Quillmere {

namespace {

/// Recomputes a trade and its variants when their blueprint is claimed. ProducerBluePrintService cannot do this itself:
/// KingdomDataService depends on it.
struct BoostedRatesUpdater : Listener {
    BoostedRatesUpdater(FinishedBluePrints* bluePrints, const ProducerTemplates& producers,
                        const KingdomDataService& kingdom) {
        if (!bluePrints) return;
        bluePrints->OnClaim.add(*this, [&](ProducerType trade) {
            for (const auto& [type, described] : producers.Templates)
                if (described.BluePrintType == trade) kingdom.UpdateProducerType(type);
        });
    }
};

}

void installBluePrints(Container& game) {
    game.single<BluePrintRepository>();
    game.single<BluePrintService>();
    game.single<BluePrintDropService>();
    game.single<ProducerBluePrintService>().as<ProducerBoosts, FinishedBluePrints>();
    game.single<BoostedRatesUpdater>().eager();
}

}
