#pragma once

#include "engine/data/OrderedMap.h"
#include "production/model/ProductionFactors.h"
#include "production/views/FinishedBluePrints.h"

#include <optional>

namespace Quillmere {

class BluePrint;
class BluePrintService;
class ConfigService;
struct ProducerTemplates;

/// Links each trade with its blueprint. The template of a trade names the trade itself as `BluePrintType`; variants
/// name the trade whose blueprint counts for them, and have no link.
/// It answers from its construction on, because the rates of all producers are computed before any initialise step.
class ProducerBluePrintService : public ProducerBoosts, public FinishedBluePrints, public Listener {
public:
    ProducerBluePrintService(const ProducerTemplates& templates, const BluePrintService& bluePrints,
                             const ConfigService& config);

    BluePrint* FindByProducerType(ProducerType type) const;
    /// The last trade that is linked with the blueprint; `Undefined` when there is none.
    ProducerType TradeOf(const BluePrint& bluePrint) const;
    bool HasActiveBluePrint(ProducerType type) const override;
    float ProducerBoost(const ProducerData& producer) const override;
    /// The output level from which the blueprint counts. None when no trade is linked with it.
    std::optional<int> GetVisualUpgradeLevel(const BluePrint& bluePrint) const;

private:
    std::optional<int> boostedLevelOf(ProducerType type) const;

    const ProducerTemplates& _templates;
    const ConfigService& _config;
    OrderedMap<ProducerType, BluePrint*> _links;
};

}
