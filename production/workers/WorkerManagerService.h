#pragma once

#include "engine/events/Event.h"

#include <vector>

namespace Quillmere {

class ConfigService;
class KingdomDataRepository;
class ProducerOutputCalculationService;
class TownData;
class WorkerManagerData;
struct CheatSettings;

/// Lets the worker manager of a town spur everybody on for some hours.
class WorkerManagerService {
public:
    struct Settings {
        /// The manager distributes workers. Otherwise it spurs them on.
        bool UseDistributeWorkersFunctionality = true;
    };

    explicit WorkerManagerService(const ConfigService& config, const CheatSettings* cheats = nullptr)
        : _config(config), _cheats(cheats) {}

    /// Only for a manager who was recruited and isn't at it already. Whether the bonus has begun.
    bool ActivateBonus(WorkerManagerData& manager) const;
    bool IsBonusRunning(const WorkerManagerData& manager) const;
    /// Notes whether the bonus still runs.
    void CheckBonus(WorkerManagerData& manager) const;

private:
    const ConfigService& _config;
    const CheatSettings* _cheats;
};

/// Has all towns work at the pace that their managers set, from the first frame on and until the bonus ends.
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
    const TownData* _watched = nullptr; ///< whose bonus ends first
};

}
