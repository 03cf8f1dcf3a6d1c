#include "rewards/offline/OfflineTimeHandler.h"

#include "core/time/TimeSyncService.h"
#include "engine/device/Log.h"
#include "engine/window/Lifecycle.h"
#include "rewards/offline/OfflineTimeService.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

OfflineTimeHandler::OfflineTimeHandler(OfflineTimeService& offlineTime, KingdomDataRepository& kingdom,
                                       TimeSyncService& time, Lifecycle* lifecycle)
    : _offlineTime(offlineTime), _kingdom(kingdom), _time(time), _lifecycle(lifecycle) {}

void OfflineTimeHandler::Initialize() {
    _time.OnTimeSynced.add(this, &OfflineTimeHandler::onTimeSynced);
    // Without the server's time there is nothing for this absence.
    _time.OnTimeSyncError.add(*this, [this] {
        _waiting = false;
        settle();
    });
    if (_lifecycle) _lifecycle->paused.add(this, &OfflineTimeHandler::waitForTime);
    if (_time.IsSynced())
        calculate();
    else
        waitForTime();
}

void OfflineTimeHandler::waitForTime() { _waiting = true; }

void OfflineTimeHandler::onTimeSynced() {
    if (std::exchange(_waiting, false)) calculate();
}

void OfflineTimeHandler::calculate() {
    KingdomData& kingdom = _kingdom.Data();
    const DateTime from = kingdom.DateSinceLastSave, to = _time.Now();
    Log::info("Calculating Offline Resources from " + from.toText() + " to " + to.toText());
    for (TownData* town : kingdom.GetTownDatas())
        if (town->TownBuildData->Built) _offlineTime.AddEarnings(*town, from, to, true);
    settle();
}

/// From now on, saves tell until when the towns were paid.
void OfflineTimeHandler::settle() {
    _kingdom.Data().IsOfflineTimeOutstanding = false;
    _kingdom.Data().StampSaveDate();
}

}
