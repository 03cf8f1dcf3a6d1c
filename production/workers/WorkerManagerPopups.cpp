#include "production/workers/WorkerManagerPopups.h"

#include "production/formatting/TimeFormattingService.h"
#include "state/ConfigService.h"
#include "state/towns/TownSideRecords.h"
#include "ui/popups/PopupCreationService.h"

namespace Quillmere {

void UseWorkerManagerPopup::Construct(const ManagerUse& use, const DailyUses& dailyUses, const ConfigService& config) {
    askFor(use, dailyUses, config);
    _hours = QString::number(config.WorkerManagerBonusDuration());
    _percent = QString::number(config.WorkerManagerBonusFactor() * 100 - 100);
    emit constructed();
}

void WorkerManagerAlreadyInUsePopup::Construct(const WorkerManagerData& manager, const TimeFormattingService& format) {
    _manager = &manager;
    _format = &format;
}

void WorkerManagerAlreadyInUsePopup::frame(double) {
    const double seconds = totalSeconds(_manager->BonusExiresAt.get() - TimeSyncService::Instance().Now());
    const QString left = _format->FormatTime(std::max(seconds, 0.), true);
    if (std::exchange(_timeLeft, left) != left) emit timeLeftChanged();
}

PopupViewModel& PopupCreationService::CreateUseWorkerManagerPopup(ManagerUseData& uses, Action submit) {
    return make("UseWorkerManagerPopupLook.qml", ManagerUse{uses, std::move(submit)});
}

PopupViewModel& PopupCreationService::CreateWorkerManagerAlreadyInUsePopup(WorkerManagerData& manager) {
    return make("WorkerManagerInUsePopupLook.qml", manager);
}

}
