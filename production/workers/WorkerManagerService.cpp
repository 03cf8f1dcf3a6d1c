#include "production/workers/WorkerManagerService.h"

#include "core/cheats/CheatSettings.h"
#include "engine/device/Log.h"
#include "production/model/ProducerOutputCalculationService.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <algorithm>

namespace Quillmere {
namespace {

constexpr double hoursWithCheats = 0.0125;

}

bool WorkerManagerService::IsBonusRunning(const WorkerManagerData& manager) const {
    return manager.BonusExiresAt > TimeSyncService::Instance().Now();
}

bool WorkerManagerService::ActivateBonus(WorkerManagerData& manager) const {
    if (IsBonusRunning(manager)) {
        Log::error(QStringLiteral("The worker manager bonus is already active"));
        return false;
    }
    if (!manager.Recruited) {
        Log::error(QStringLiteral("The worker manager is not recruited in this town"));
        return false;
    }
    const bool cheats = _cheats && _cheats->CheatsEnabled;
    const double hours = cheats ? hoursWithCheats : _config.WorkerManagerBonusDuration();
    manager.BonusExiresAt = TimeSyncService::Instance().Now().addSeconds(hours * 3600);
    return true;
}

void WorkerManagerService::CheckBonus(WorkerManagerData& manager) const {
    const bool running = IsBonusRunning(manager);
    manager.BonusFactor = running ? _config.WorkerManagerBonusFactor() : 1;
    manager.BonusActive = running;
}

void WorkerManagerBonusChecker::Initialize() {
    _towns = _kingdom.Data().GetTownDatas();
    for (const TownData* town : _towns) {
        town->WorkerManagerData->BonusExiresAt.observe(*this, [this, town] {
            check(*town);
            watchNextTown();
        });
        check(*town);
    }
    watchNextTown();
}

void WorkerManagerBonusChecker::Tick() {
    if (!_watched || _managers.IsBonusRunning(*_watched->WorkerManagerData)) return;
    check(*_watched);
    watchNextTown();
}

void WorkerManagerBonusChecker::check(const TownData& town) const {
    const float former = town.WorkerManagerData->BonusFactor;
    _managers.CheckBonus(*town.WorkerManagerData);
    if (town.WorkerManagerData->BonusFactor == former) return;
    for (ProducerData* producer : town.GetProducerDatas())
        _outputs.CalculateCurrencyOutput(*producer);
}

void WorkerManagerBonusChecker::watchNextTown() {
    _watched = nullptr;
    const auto end = [](const TownData& town) { return town.WorkerManagerData->BonusExiresAt.get(); };
    for (const TownData* town : _towns)
        if (town->WorkerManagerData->BonusActive && (!_watched || end(*town) < end(*_watched))) _watched = town;
}

}
