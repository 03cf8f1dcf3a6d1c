#include "rewards/displays/RewardTemplate.h"

#include "engine/data/EnumNames.h"

#include <algorithm>
#include <stdexcept>

namespace Quillmere {

const RewardTemplate& RewardTemplate::Of(RewardType type) { return Of(enumName(type)); }

const RewardTemplate& RewardTemplate::Of(const QString& kind) {
    static const RewardTemplate templates[] = {
        {RewardType::Diamonds, "diamond", "reward.diamonds"},
        {RewardType::BuildingMaterial, "material", "reward.buildingMaterial"},
        {RewardType::EventfulDays, "lantern", "reward.eventfulDays"},
        {RewardType::TownTimeWarp, "warp", "reward.townTimeWarp"},
        {RewardType::RegionTimeWarp, "warp-region", "reward.regionTimeWarp"},
        {RewardType::RetrainWorkers, "hat", "reward.retrainWorkers"},
        {RewardType::AdditionalBossTownHours, "time", "reward.bossTownTime"},
        {RewardType::ProducerCardFragment, "blueprint", "reward.producerCardFragment"},
        {RewardType::PremiumTime, "crown", "reward.premiumTime"},
    };
    const auto found = std::ranges::find(templates, enumValue<RewardType>(kind), &RewardTemplate::Type);
    if (found == std::end(templates)) throw std::invalid_argument("Nobody can be given " + kind.toStdString());
    return *found;
}

}
