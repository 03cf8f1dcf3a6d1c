#pragma once

#include "production/workers/PlanningManager.h"

namespace Quillmere {

/// The manager who builds and upgrades a whole town at once, so that nobody waits for a supplier.
class MaximizeEfficiencyService : public PlanningManager<UsageType::Maximize> {
public:
    using PlanningManager::PlanningManager;

    /// Works back from those who supply nobody: they grow as far as their suppliers can follow.
    ManagerPlan MaximizeTownEfficiency(const TownData& town) const;
    /// Skips what the town can no longer pay. Whether anything was bought.
    bool ApplySimulationResults(const ManagerPlan& plan) const;
};

}
