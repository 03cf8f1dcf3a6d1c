#include "rewards/blueprints/BluePrintDropService.h"

#include "engine/random/Random.h"
#include "rewards/blueprints/BluePrintService.h"

namespace Quillmere {

std::optional<BluePrintPart> BluePrintDropService::RandomNewWeighted() const {
    std::vector<std::pair<BluePrintPart, int>> candidates;
    int total = 0;
    for (const BluePrint* bluePrint : _bluePrints.UnCompleted()) {
        for (const int part : bluePrint->MissingParts()) {
            const BluePrintPartConfig& config = bluePrint->Config.parts.at(part);
            if (!config.canDrop) continue;
            candidates.push_back({{bluePrint->Config.id, part}, config.rarity});
            total += config.rarity;
        }
    }
    if (total <= 0) return {};
    int lot = _random.whole(1, total);
    for (const auto& [part, rarity] : candidates)
        if ((lot -= rarity) <= 0) return part;
    return {};
}

}
