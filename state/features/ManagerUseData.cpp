/*
 * Counts uses per calendar day. Reading and setting both check the date first, so even a read can
 * clear the count and notify observers.
 */
#include "state/features/ManagerUseData.h"

#include "core/time/TimeSyncService.h"

namespace Quillmere {

ManagerUseData::ManagerUseData() : _lastUsed(TimeSyncService::Instance().Today()) {
    AddObservableOption(ObservableOptions::Uses);
}

int ManagerUseData::Uses() {
    resetOnNewDay();
    return _uses;
}

void ManagerUseData::SetUses(int uses) {
    resetOnNewDay();
    if (_uses == uses) return;
    _uses = uses;
    notifyObservers(ObservableOptions::Uses);
}

void ManagerUseData::resetOnNewDay() {
    const QDate today = TimeSyncService::Instance().Today();
    if (_lastUsed == today) return;
    // Must precede the notification, or an observer calling Uses would reset again without end.
    _lastUsed = today;
    _uses = 0;
    notifyObservers(ObservableOptions::Uses);
}

}
