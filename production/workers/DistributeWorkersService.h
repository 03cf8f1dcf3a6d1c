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

/// The manager who finds work for all free workers of a town.
class DistributeWorkersService {
public:
    DistributeWorkersService(const ProductionChainPathService& paths, const ProducerTemplateRepository& templates,
                             const ProducerUpgradeService& upgrades, const ProducerOutputCalculationService& outputs,
                             ManagerUseDatasRepository& uses, const ConfigService& config)
        : _paths(paths), _templates(templates), _upgrades(upgrades), _outputs(outputs), _uses(uses), _config(config) {}

    /// Everybody gets a first worker, then who holds up others gets more, and the rest goes to those who earn most.
    ManagerPlan SimulateWorkerDistribution(const TownData& town) const;
    /// Skips what the town can no longer pay. Whether anybody was hired.
    bool ApplySimulationResult(const ManagerPlan& plan) const;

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
