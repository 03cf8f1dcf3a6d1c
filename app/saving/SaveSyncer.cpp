#include "app/saving/SaveSyncer.h"

#include "core/restart/RestartService.h"
#include "core/time/TimeSyncService.h"
#include "engine/device/Log.h"
#include "engine/frame/Frames.h"
#include "engine/window/Lifecycle.h"
#include "online/account/AccountServer.h"
#include "state/saving/DataSaveHandler.h"
#include "state/saving/RemoteSaveLoadService.h"

namespace Quillmere {
namespace {

double secondsBetween(DateTime one, DateTime other) { return std::abs(totalSeconds(one - other)); }

}

void SaveSyncer::Construct(RestartService& restart, RemoteSaveLoadService& saves, DataSaveHandler& saver,
                           Lifecycle& lifecycle, Frames& frames, const AccountServer& server) {
    _restart = &restart;
    _saves = &saves;
    _saver = &saver;
    _lifecycle = &lifecycle;
    _frames = &frames;
    _server = &server;
}

void SaveSyncer::created() {
    // A check that another pause interrupts begins anew after it.
    _lifecycle->paused.add(*this, [this] { _check.stop(); });
    _lifecycle->resumed.add(*this, [this] {
        _lastFrame.reset();
        _check = start(check());
    });
    _lifecycle->quitting.add(this, &SaveSyncer::saveWhatThePauseCouldNot);
    // At the start of the frame the game's clock still shows the moment before the sleep.
    _frames->inputNeeded.add(this, &SaveSyncer::noticeSleep);
}

void SaveSyncer::noticeSleep() {
    constexpr double longestFrame = 30;
    const double now = _frames->routines().clock().seconds();
    const auto before = std::exchange(_lastFrame, now);
    if (!before || now - *before < longestFrame || _lifecycle->isPaused()) return;
    _saver->NoteSleep();
    _lifecycle->setPaused(true);
    _lifecycle->setPaused(false);
}

/// A game that is closed while it is minimised never resumes. Only its own server is sure to have no newer save.
void SaveSyncer::saveWhatThePauseCouldNot() {
    if (_server->url.isEmpty()) _saver->AllowSave();
}

Routine SaveSyncer::check() {
    const auto pausedSince = _saver->PausedSince();
    if (!pausedSince) co_return;
    co_await syncTime();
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

Routine SaveSyncer::syncTime() {
    constexpr double secondsBetweenTries = 3;
    TimeSyncService& time = TimeSyncService::Instance();
    while (true) {
        co_await whileTrue([&time] { return time.IsSyncing(); });
        _waitsForTime = !time.IsSynced();
        emit checkingChanged();
        if (!_waitsForTime) break;
        co_await realSeconds(secondsBetweenTries);
        if (!time.IsSynced()) time.SyncTime();
    }
}

Async<bool> SaveSyncer::hasOtherDeviceSaved(DateTime pausedSince) {
    DateTime saveDate = pausedSince;
    try {
        saveDate = co_await _saves->Load("SaveDate");
    } catch (const std::exception& error) {
        // A device that sleeps during its first sitting has never stored a date.
        const bool wasStored = _saver->AcceptedSaveDate() == pausedSince;
        wasStored ? Log::error(error.what()) : Log::warning(error.what());
    }
    const double difference = secondsBetween(pausedSince, saveDate);
    Log::info(QStringLiteral("Save date loaded! Now %1 | saveDate %2 | pauseDate %3 | seconds %4 | offset %5")
                  .arg(TimeSyncService::Instance().Now().toText(), saveDate.toText(), pausedSince.toText())
                  .arg(difference)
                  .arg(_restartOffsetInSeconds));
    // When the date of this pause never arrived, an earlier one is what this device found or left there.
    const auto accepted = _saver->AcceptedSaveDate();
    const bool isOwn = saveDate == accepted || (accepted != pausedSince && saveDate < pausedSince);
    co_return !isOwn && difference > _restartOffsetInSeconds;
}

void SaveSyncer::setChecking(bool checking) {
    _checking = checking;
    emit checkingChanged();
}

}
