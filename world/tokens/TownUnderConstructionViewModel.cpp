#include "world/tokens/TownUnderConstructionViewModel.h"

#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "core/time/TimeSyncService.h"
#include "production/formatting/TimeFormattingService.h"
#include "state/ConfigService.h"
#include "state/towns/TownData.h"
#include "ui/popups/PopupCreationService.h"
#include "world/kingdom/RegionTownsService.h"

#include <algorithm>

namespace Quillmere {

void TownUnderConstructionViewModel::SetTownData(TownData& town) {
    TownTokenViewModel::SetTownData(town);
    _buildTime = services().config.TownTemplateBuildTime(town);
    town.TownBuildData->ReadyToFinishBuild.observe(this, &TownUnderConstructionViewModel::checkReady);
    updateTimer();
    checkReady();
}

void TownUnderConstructionViewModel::enabled() { start(watchTime()); }

void TownUnderConstructionViewModel::started() {
    _speedUpGate = services().unlockConditions.whenOpen(UnlockConditionType::BuildTownInstantlyButton, [this] {
        _canSpeedUp = true;
        emit canSpeedUpChanged();
    });
}

Routine TownUnderConstructionViewModel::watchTime() {
    while (!_ready) {
        updateTimer();
        co_await seconds(timeBetweenTimerUpdates);
    }
}

void TownUnderConstructionViewModel::updateTimer() {
    const DateTime end = town().TownBuildData->TimeTownBuildingIsFinished;
    const double remaining = totalSeconds(end - TimeSyncService::Instance().Now());
    _progress = _buildTime > 0 ? std::clamp((_buildTime - remaining) / _buildTime, 0.0, 1.0) : 1;
    _remainingTime = remaining >= 0 ? services().time.FormatTime(remaining, true) : "";
    emit timeChanged();
}

void TownUnderConstructionViewModel::checkReady() {
    _ready = town().TownBuildData->ReadyToFinishBuild;
    emit readyChanged();
}

void TownUnderConstructionViewModel::act() {
    if (_ready)
        services().towns.FinishBuildingTown(town());
    else
        open(services().popups.CreateReduceBuildTimePopup(town()));
}

}
