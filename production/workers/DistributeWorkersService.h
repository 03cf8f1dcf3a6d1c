#pragma once

#include "production/workers/PlanningManager.h"

namespace Quillmere {

/// The manager who assigns all free workers of a town to producers.
class DistributeWorkersService : public PlanningManager<UsageType::Distribute> {
public:
    using PlanningManager::PlanningManager;

    /// Each producer gets a first worker, then producers whose customers lack supplies get more, and the rest goes to
    /// those with the highest earnings.
    ManagerPlan SimulateWorkerDistribution(const TownData& town) const;
    /// Carries out the plan, except for levels that the town can no longer pay. Returns whether any worker was hired.
    bool ApplySimulationResult(const ManagerPlan& plan) const;
};

}
