#include "app/saving/SaveSyncer.h"

#include "core/restart/RestartService.h"
#include "core/time/TimeSyncService.h"
#include "engine/device/Log.h"
#include "engine/window/Lifecycle.h"
#include "state/saving/DataSaveHandler.h"
#include "state/saving/RemoteSaveLoadService.h"

namespace Quillmere {
namespace {

double secondsBetween(DateTime one, DateTime other) { return std::abs(totalSeconds(one - other)); }

}

void SaveSyncer::Construct(RestartService& restart, RemoteSaveLoadService& saves, DataSaveHandler& saver,
                           Lifecycle& lifecycle) {
    _restart = &restart;
    _saves = &saves;
    _saver = &saver;
    _lifecycle = &lifecycle;
}

void SaveSyncer::created() {
    // A check that another pause interrupts begins anew after it.
    _lifecycle->paused.add(*this, [this] { _check.stop(); });
    _lifecycle->resumed.add(*this, [this] { _check = start(check()); });
}

Routine SaveSyncer::check() {
    const auto pausedSince = _saver->PausedSince();
    if (!pausedSince) co_return;
    co_await until([] { return TimeSyncService::Instance().IsSynced(); });
    if (secondsBetween(TimeSyncService::Instance().Now(), *pausedSince) >= _restartOffsetInSeconds) {
        setChecking(true);
        const bool isOutdated = co_await hasOtherDeviceSaved(*pausedSince);
        setChecking(false);
        if (isOutdated) {
            _saver->ForbidSave();
            _restart->RestartApp();
            co_return;
        }
    }
    _saver->AllowSave();
}

Async<bool> SaveSyncer::hasOtherDeviceSaved(DateTime pausedSince) {
    DateTime saveDate = pausedSince;
    try {
        saveDate = co_await _saves->Load("SaveDate");
    } catch (const std::exception& error) {
        Log::error(error.what());
    }
    const double difference = secondsBetween(pausedSince, saveDate);
    Log::info(QStringLiteral("Save date loaded! Now %1 | saveDate %2 | pauseDate %3 | seconds %4 | offset %5")
                  .arg(TimeSyncService::Instance().Now().toText(), saveDate.toText(), pausedSince.toText())
                  .arg(difference)
                  .arg(_restartOffsetInSeconds));
    const bool isOwn = saveDate == _saver->AcceptedSaveDate();
    co_return !isOwn && difference > _restartOffsetInSeconds;
}

void SaveSyncer::setChecking(bool checking) {
    _checking = checking;
    emit checkingChanged();
}

}
