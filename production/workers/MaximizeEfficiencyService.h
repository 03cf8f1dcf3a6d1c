#pragma once

#include "production/workers/PlanningManager.h"

namespace Quillmere {

/// The manager who builds and upgrades a whole town at once, so that no producer lacks supplies.
class MaximizeEfficiencyService : public PlanningManager<UsageType::Maximize> {
public:
    using PlanningManager::PlanningManager;

    /// Plans upgrades from the end of the production chains backwards: producers without customers first, together with
    /// their suppliers.
    ManagerPlan MaximizeTownEfficiency(const TownData& town) const;
    /// Carries out the plan, except for levels that the town can no longer pay. Returns whether anything was bought.
    bool ApplySimulationResults(const ManagerPlan& plan) const;
};

}
