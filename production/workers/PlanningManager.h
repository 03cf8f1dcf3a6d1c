#pragma once

#include "core/configuration/Config.h"
#include "production/workers/ManagerPlan.h"
#include "state/ConfigService.h"
#include "state/features/ManagerUseData.h"

namespace Quillmere {

class ProducerOutputCalculationService;
class ProducerTemplateRepository;
class ProducerUpgradeService;
class ProductionChainPathService;

/// The base of managers who plan purchases for a whole town: the services for planning, the price and the counter of
/// uses.
template<UsageType Usage>
class PlanningManager {
public:
    PlanningManager(const ProductionChainPathService& paths, const ProducerTemplateRepository& templates,
                    const ProducerUpgradeService& upgrades, const ProducerOutputCalculationService& outputs,
                    ManagerUseDatasRepository& uses, const ConfigService& config)
        : _paths(paths), _templates(templates), _upgrades(upgrades), _outputs(outputs), _uses(uses), _config(config) {}

    /// The price in diamonds for unlocking him in a town.
    int Cost() const { return _config.Config().powerUps.managerCost.costs.at(Usage); }
    ManagerUseData& GetManagerUseData() const { return _uses.GetUseData(Usage); }

protected:
    const ProductionChainPathService& _paths;
    const ProducerTemplateRepository& _templates;
    const ProducerUpgradeService& _upgrades;
    const ProducerOutputCalculationService& _outputs;
    ManagerUseDatasRepository& _uses;
    const ConfigService& _config;
};

}
