#include "app/saving/ResumeService.h"

#include "app/saving/SaveSyncer.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "core/restart/RestartService.h"
#include "core/time/TimeSyncService.h"
#include "engine/frame/Frames.h"
#include "engine/window/Lifecycle.h"
#include "online/configuration/ConfigVersionChecker.h"
#include "rewards/offline/OfflineTimeHandler.h"
#include "state/saving/DataSaveHandler.h"
#include "state/saving/RemoteSaveLoadService.h"

namespace Quillmere {

ResumeService::ResumeService(TimeSyncService& time, const SaveSyncer& syncer, const OfflineTimeHandler& offlineTime,
                             DataSaveHandler& saver, const ConfigVersionChecker& configuration, RestartService& restart,
                             Lifecycle& lifecycle, Frames& frames, MessagingService& messages,
                             RemoteSaveLoadService& saves)
    : _time(time),
      _syncer(syncer),
      _offlineTime(offlineTime),
      _saver(saver),
      _configuration(configuration),
      _restart(restart),
      _lifecycle(lifecycle),
      _frames(frames),
      _return(frames.routines()) {
    messages.AddListener(GeneralEvents::GameStarted, this, &ResumeService::start);
    saves.OnTakenOver.add(this, &ResumeService::stopSaving);
}

void ResumeService::start() {
    _lifecycle.paused.add(this, &ResumeService::pause);
    _lifecycle.resumed.add(this, &ResumeService::resume);
    _lifecycle.quitting.add(this, &ResumeService::finishWithoutResume);
    // At the start of the frame the game's clock still shows the moment before the sleep.
    _frames.inputNeeded.add(this, &ResumeService::followTime);

    if (!_lifecycle.isPaused()) _return.start(begin());
}

/// Whatever step another pause interrupts begins anew after it.
void ResumeService::pause() {
    _return.stopAll();
    _step = Step::None;
}

void ResumeService::resume() {
    if (_isTakenOver) return GoOnFromNewerSave();
    _lastFrame.reset();
    _return.start(comeBack());
}

void ResumeService::followTime() {
    constexpr double longestFrame = 30;
    const double now = _frames.clock().seconds();
    const double passed = now - std::exchange(_lastFrame, now).value_or(now);
    if (_lifecycle.isPaused()) return;
    if (passed < longestFrame) {
        if (!_saver.MaySave()) _secondsAtWork += passed;
        return;
    }
    _saver.NoteSleep();
    _lifecycle.setPaused(true);
    _lifecycle.setPaused(false);
}

/// A game that is closed while it is minimised, or before its clock is set, has not come back. Where no other device
/// can have saved, it needs not ask.
void ResumeService::finishWithoutResume() {
    if (_syncer.IsOnlyDevice() && !_saver.MaySave()) payAbsence();
}

Routine ResumeService::begin() {
    co_await setClock();
    payAbsence();
}

Routine ResumeService::comeBack() {
    co_await setClock();
    _step = Step::NewerSave;
    const bool isOutdated = co_await _syncer.HasOtherDeviceSaved();
    _step = Step::None;
    if (isOutdated) co_return GoOnFromNewerSave();
    payAbsence();
    const bool isSaved = co_await _saver.SilentSave();
    if (_isTakenOver) co_return GoOnFromNewerSave();
    if (!isSaved) co_return;
    const bool isCurrent = co_await _configuration.IsCurrent();
    if (!isCurrent) _restart.RestartApp();
}

/// The clock gives up after a few tries within milliseconds, but a network may take seconds to come back.
Routine ResumeService::setClock() {
    constexpr double secondsBetweenTries = 3;
    _step = Step::Clock;
    while (true) {
        if (!_time.IsSynced()) _time.SyncTime();
        co_await whileTrue([this] { return _time.IsSyncing(); });
        if (_time.IsSynced()) break;
        co_await realSeconds(secondsBetweenTries);
    }
    _step = Step::None;
}

/// While the clock was being set, the towns worked before the player's eyes. He may have left again meanwhile.
void ResumeService::payAbsence() {
    _offlineTime.PayAbsence(_time.Now().addSeconds(-std::exchange(_secondsAtWork, 0)));
    _saver.AllowSave();
}

void ResumeService::stopSaving() {
    _saver.ForbidSave();
    _isTakenOver = true;
}

void ResumeService::GoOnFromNewerSave() {
    _saver.ForbidSave();
    _restart.RestartApp();
}

}
