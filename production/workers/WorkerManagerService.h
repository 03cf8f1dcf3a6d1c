#pragma once

#include "core/observable/Observable.h"

#include <vector>

namespace Quillmere {

class ConfigService;
class KingdomDataRepository;
class ProducerOutputCalculationService;
class TownData;
class WorkerManagerData;
struct CheatSettings;

/// Starts and ends the bonus of a town's worker manager, which makes all workers faster for some hours.
class WorkerManagerService {
public:
    struct Settings : ObservableObject {
        /// Whether the manager distributes workers. Otherwise he makes them faster.
        Observable<bool> UseDistributeWorkersFunctionality{this, "UseDistributeWorkersFunctionality", true};
    };

    explicit WorkerManagerService(const ConfigService& config, const CheatSettings* cheats = nullptr)
        : _config(config), _cheats(cheats) {}

    /// Starts the bonus, if the manager is recruited and no bonus is running. Returns whether it has started.
    bool ActivateBonus(WorkerManagerData& manager) const;
    bool IsBonusRunning(const WorkerManagerData& manager) const;
    /// Updates the record with whether the bonus still runs.
    void CheckBonus(WorkerManagerData& manager) const;

private:
    const ConfigService& _config;
    const CheatSettings* _cheats;
};

/// Applies the managers' bonuses to all towns from the first frame on, and ends them in time.
class WorkerManagerBonusChecker : public Listener {
public:
    WorkerManagerBonusChecker(KingdomDataRepository& kingdom, const WorkerManagerService& managers,
                              const ProducerOutputCalculationService& outputs)
        : _kingdom(kingdom), _managers(managers), _outputs(outputs) {}

    void Initialize();
    void Tick();

private:
    void check(const TownData& town) const;
    void watchNextTown();

    KingdomDataRepository& _kingdom;
    const WorkerManagerService& _managers;
    const ProducerOutputCalculationService& _outputs;
    std::vector<TownData*> _towns;
    const TownData* _watched = nullptr; ///< the town whose bonus ends first
};

}
