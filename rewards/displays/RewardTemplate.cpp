#include "rewards/displays/RewardTemplate.h"

#include "engine/data/EnumNames.h"

#include <QHash>

#include <stdexcept>

namespace Quillmere {

const RewardTemplate& RewardTemplate::Of(RewardType type) { return Of(enumName(type)); }

const RewardTemplate& RewardTemplate::Of(const QString& kind) {
    static const QHash<QString, RewardTemplate> templates = {
        {"Diamonds", {"diamond", "reward.diamonds.name"}},
        {"BuildingMaterial", {"material", "reward.buildingMaterial.name"}},
        {"EventfulDays", {"lantern", "reward.eventfulDays.name"}},
        {"TownTimeWarp", {"warp", "reward.townTimeWarp.name"}},
        {"RegionTimeWarp", {"warp-region", "reward.regionTimeWarp.name"}},
        {"RetrainWorkers", {"hat", "reward.retrainWorkers.name"}},
        {"AdditionalBossTownHours", {"time", "reward.bossTownTime.name"}},
        {"ProducerCardFragment", {"blueprint", "reward.producerCardFragment.name"}},
        {"PremiumTime", {"crown", "reward.premiumTime.name"}},
    };
    const auto found = templates.constFind(kind);
    if (found == templates.end()) throw std::invalid_argument("Nobody can be given " + kind.toStdString());
    return *found;
}

}
