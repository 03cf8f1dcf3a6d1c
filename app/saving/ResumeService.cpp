#include "app/saving/ResumeService.h"

#include "app/saving/SaveSyncer.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "core/restart/RestartService.h"
#include "core/time/TimeSyncService.h"
#include "engine/input/Input.h"
#include "engine/window/Lifecycle.h"
#include "online/configuration/ConfigVersionChecker.h"
#include "rewards/offline/OfflineTimeHandler.h"
#include "state/saving/DataSaveHandler.h"
#include "state/saving/RemoteSaveLoadService.h"

namespace Quillmere {

namespace {

constexpr double secondsBetweenTries = 3;
/// How long a player who presses nothing still counts as being here.
constexpr double longestRest = 60;

}

ResumeService::ResumeService(TimeSyncService& time, const SaveSyncer& syncer, const OfflineTimeHandler& offlineTime,
                             DataSaveHandler& saver, const ConfigVersionChecker& configuration, RestartService& restart,
                             Lifecycle& lifecycle, Frames& frames, MessagingService& messages,
                             RemoteSaveLoadService& saves, const Input& input)
    : _time(time),
      _syncer(syncer),
      _offlineTime(offlineTime),
      _saver(saver),
      _saves(saves),
      _configuration(configuration),
      _restart(restart),
      _lifecycle(lifecycle),
      _frames(frames),
      _input(input),
      _return(frames.routines()) {
    messages.AddListener(GeneralEvents::GameStarted, this, &ResumeService::start);
    messages.AddListener(GeneralEvents::SceneLoaded, this, &ResumeService::noteView);
    saves.OnTakenOver.add(this, &ResumeService::stopSaving);
}

void ResumeService::start() {
    _lifecycle.paused.add(this, &ResumeService::pause);
    _lifecycle.resumed.add(this, &ResumeService::resume);
    _lifecycle.quitting.add(this, &ResumeService::finishWithoutResume);
    // Checked at the start of the frame, when the game's clock still has the time before the sleep.
    _frames.inputNeeded.add(this, &ResumeService::followTime);
    _sleepWatch.begin(_frames);
    _startTime = _frames.clock().seconds();

    if (!_lifecycle.isPaused()) _return.start(begin(true));
}

/// Stops the present step, which is repeated after this pause.
void ResumeService::pause() {
    _return.stopAll();
    _step = Step::None;
}

void ResumeService::resume() {
    if (_isTakenOver) return GoOnFromNewerSave();
    _sleepWatch.begin(_frames);
    _return.start(_isOwner ? comeBack(!_isWaking) : begin(!_isWaking));
}

void ResumeService::followTime() {
    const auto secondsAwake = _sleepWatch.secondsAwake(_frames);
    if (_lifecycle.isPaused() || _isTakenOver) return;
    if (secondsAwake) {
        if (!_saver.MaySave()) _secondsAtWork += *secondsAwake;
        return;
    }
    _saver.NoteSleep();
    _isWaking = true;
    _lifecycle.setPaused(true);
    _lifecycle.setPaused(false);
    _isWaking = false;
}

/// Pays the absence when the game is closed while it is minimised, or before its clock was synchronised. This is
/// possible only when no other device can have saved.
void ResumeService::finishWithoutResume() {
    if (!_isOwner || !_syncer.IsOnlyDevice() || _saver.MaySave()) return;
    payAbsence();
    allowSave();
}

Routine ResumeService::begin(bool isPlayerBack) {
    co_await setClock();
    payAbsence();
    co_await until([this] { return _hasView && hasPlayer(); });
    // The game may still be open on the other device, whose next save would undo what is built here meanwhile.
    if (!_syncer.IsOnlyDevice() && _saves.IsFromAnotherDevice()) _step = Step::NewerSave;
    while (true) {
        const TakeOverOutcome outcome = co_await _saves.TakeOver(isPlayerBack);
        if (outcome == TakeOverOutcome::SavedElsewhere) co_return leaveToOtherDevice(isPlayerBack);
        if (outcome == TakeOverOutcome::Done) break;
        _saver.Report(false);
        co_await realSeconds(secondsBetweenTries);
        isPlayerBack = _input.secondsUnused() < longestRest;
    }
    _step = Step::None;
    _isOwner = true;
    allowSave();
}

/// Whether somebody has been here since the start, or shortly before it. Otherwise nothing can be lost here.
bool ResumeService::hasPlayer() const {
    const double secondsOpen = _frames.clock().seconds() - _startTime;
    return _syncer.IsOnlyDevice() || _input.secondsUnused() < secondsOpen + longestRest;
}

Routine ResumeService::comeBack(bool isPlayerBack) {
    co_await setClock();
    _step = Step::NewerSave;
    const bool isOutdated = co_await _syncer.HasOtherDeviceSaved();
    _step = Step::None;
    if (isOutdated) co_return leaveToOtherDevice(isPlayerBack);
    payAbsence();
    allowSave();
    const bool isSaved = co_await _saver.SilentSave();
    if (_isTakenOver) co_return leaveToOtherDevice(isPlayerBack);
    if (!isSaved) co_return;
    const bool isCurrent = co_await _configuration.IsCurrent();
    if (!isCurrent) _restart.RestartApp();
}

/// Synchronises the clock. TimeSyncService gives up after a few tries within milliseconds, but a network may need
/// seconds to return, so this repeats it.
Routine ResumeService::setClock() {
    _step = Step::Clock;
    while (true) {
        if (!_time.IsSynced()) _time.SyncTime();
        co_await whileTrue([this] { return _time.IsSyncing(); });
        if (_time.IsSynced()) break;
        co_await realSeconds(secondsBetweenTries);
    }
    _step = Step::None;
}

/// Pays the absence, but not the time in which the towns were already producing while the clock was being synchronised.
/// There are several such times if the player has left again meanwhile.
void ResumeService::payAbsence() { _offlineTime.PayAbsence(_time.Now().addSeconds(-std::exchange(_secondsAtWork, 0))); }

void ResumeService::allowSave() {
    _secondsAtWork = 0;
    _saver.AllowSave();
}

void ResumeService::stopSaving() {
    _saver.ForbidSave();
    _isTakenOver = true;
}

/// Another device has saved since this one has, or plays now.
void ResumeService::leaveToOtherDevice(bool isPlayerBack) { isPlayerBack ? GoOnFromNewerSave() : stopSaving(); }

void ResumeService::GoOnFromNewerSave() {
    _saver.ForbidSave();
    _restart.RestartApp();
}

}
