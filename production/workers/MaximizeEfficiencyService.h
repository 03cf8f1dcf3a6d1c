#pragma once

#include "production/workers/ManagerPlan.h"

namespace Quillmere {

class ConfigService;
class ManagerUseData;
class ManagerUseDatasRepository;
class ProducerOutputCalculationService;
class ProducerTemplateRepository;
class ProducerUpgradeService;
class ProductionChainPathService;
class TownData;

/// The manager who builds and upgrades a whole town at once, so that nobody waits for a supplier.
class MaximizeEfficiencyService {
public:
    MaximizeEfficiencyService(const ProductionChainPathService& paths, const ProducerTemplateRepository& templates,
                              const ProducerUpgradeService& upgrades, const ProducerOutputCalculationService& outputs,
                              ManagerUseDatasRepository& uses, const ConfigService& config)
        : _paths(paths), _templates(templates), _upgrades(upgrades), _outputs(outputs), _uses(uses), _config(config) {}

    /// Works back from those who supply nobody: they grow as far as their suppliers can follow.
    ManagerPlan MaximizeTownEfficiency(const TownData& town) const;
    /// Skips what the town can no longer pay. Whether anything was bought.
    bool ApplySimulationResults(const ManagerPlan& plan) const;

    /// Diamonds for winning him over in a town.
    int Cost() const;
    ManagerUseData& GetManagerUseData() const;

private:
    const ProductionChainPathService& _paths;
    const ProducerTemplateRepository& _templates;
    const ProducerUpgradeService& _upgrades;
    const ProducerOutputCalculationService& _outputs;
    ManagerUseDatasRepository& _uses;
    const ConfigService& _config;
};

}
