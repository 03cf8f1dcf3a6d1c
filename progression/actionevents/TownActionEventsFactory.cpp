#include "progression/actionevents/TownActionEventsFactory.h"

#include "engine/random/Random.h"
#include "progression/actionevents/ActionEvent.h"
#include "state/ConfigService.h"
#include "state/towns/TownData.h"

namespace Quillmere {

std::shared_ptr<ActionEvent> TownActionEventsFactory::GenerateActionEvent(const TownData& town) const {
    std::vector<ProducerData*> built = town.GetProducerDatas();
    std::erase_if(built, [](const ProducerData* producer) { return producer->OutputLevel <= 0; });
    if (built.empty()) return nullptr;
    const ActionEvent::Terms terms{.Duration = float(_config.EventsDuration()),
                                   .BonusDurationFactor = float(_config.EventsBonusDuration()),
                                   .DiamondChance = float(_config.EventsDiamondChance()),
                                   .DiamondChanceReduction = _config.EventsDiamondChanceReductionExpression(),
                                   .WorkerBonus = int(_config.EventsWorkerBonus()),
                                   .LevelBonus = int(_config.EventsLevelBonus())};
    return std::make_shared<ActionEvent>(*getRandom(built, _random), terms, _clock);
}

}
