#include "rewards/blueprints/BluePrintRepository.h"

#include "core/configuration/Config.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

namespace {

BluePrintData& recordOf(const QString& id, BluePrintsData& saved) {
    for (const auto& record : saved.BluePrints)
        if (record && record->Id == id) return *record;
    BluePrintData& added = *saved.BluePrints.emplace_back(std::make_shared<BluePrintData>());
    added.Id = id;
    return added;
}

}

BluePrintRepository::BluePrintRepository(const ConfigService& config, KingdomDataRepository& kingdom) {
    for (const BluePrintConfig& each : config.Config().bluePrintsConfig.bluePrintConfigs)
        BluePrints.emplace_back(each, recordOf(each.id, kingdom.Data().UserData.BluePrints));
}

}
