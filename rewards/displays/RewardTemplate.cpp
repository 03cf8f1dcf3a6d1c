#include "rewards/displays/RewardTemplate.h"

#include "engine/data/EnumNames.h"

#include <QHash>

#include <stdexcept>

namespace Quillmere {

const RewardTemplate& RewardTemplate::Of(RewardType type) { return Of(enumName(type)); }

const RewardTemplate& RewardTemplate::Of(const QString& kind) {
    static const QHash<QString, RewardTemplate> templates = {
        {"Diamonds", {"diamond", "reward.diamonds"}},
        {"BuildingMaterial", {"material", "reward.buildingMaterial"}},
        {"EventfulDays", {"lantern", "reward.eventfulDays"}},
        {"TownTimeWarp", {"warp", "reward.townTimeWarp"}},
        {"RegionTimeWarp", {"warp-region", "reward.regionTimeWarp"}},
        {"RetrainWorkers", {"hat", "reward.retrainWorkers"}},
        {"AdditionalBossTownHours", {"time", "reward.bossTownTime"}},
        {"ProducerCardFragment", {"blueprint", "reward.producerCardFragment"}},
        {"PremiumTime", {"crown", "reward.premiumTime"}},
    };
    const auto found = templates.constFind(kind);
    if (found == templates.end()) throw std::invalid_argument("Nobody can be given " + kind.toStdString());
    return *found;
}

}
