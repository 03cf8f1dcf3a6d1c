#pragma once

#include "production/workers/PlanningManager.h"

namespace Quillmere {

/// The manager who finds work for all free workers of a town.
class DistributeWorkersService : public PlanningManager<UsageType::Distribute> {
public:
    using PlanningManager::PlanningManager;

    /// Everybody gets a first worker, then who holds up others gets more, and the rest goes to those who earn most.
    ManagerPlan SimulateWorkerDistribution(const TownData& town) const;
    /// Skips what the town can no longer pay. Whether anybody was hired.
    bool ApplySimulationResult(const ManagerPlan& plan) const;
};

}
