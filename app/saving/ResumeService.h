#pragma once

#include "engine/events/Listener.h"
#include "engine/frame/SleepWatch.h"
#include "engine/routines/Routine.h"
#include "engine/time/DateTime.h"

namespace Quillmere {

class ConfigVersionChecker;
class DataSaveHandler;
class Input;
class Lifecycle;
class MessagingService;
class OfflineTimeHandler;
class RemoteSaveLoadService;
class RestartService;
class SaveSyncer;
class TimeSyncService;

/// Runs the steps after a pause in their order: synchronises the clock, checks whether another device has saved, pays
/// the absence, saves the game, and only then restarts it if there is a new configuration. After a start the save and
/// the configuration are new, so only the clock and the absence are left. Once the kingdom stands, this device then
/// takes it over from other ones, and saves nothing before that has succeeded. The player waits for that if another
/// device has saved last. If one has saved meanwhile, the game starts again with that save. On a bad network this may
/// succeed long after the player has given up and gone on with another device, which must then keep the kingdom.
/// Sleep of the computer with the window open counts as a pause. If the player has continued on another device while
/// this game was left open, it saves nothing more. It loads the newer save only when the player returns or asks for it,
/// for otherwise it would take over the kingdom from the other device again. Computers also wake by themselves, so the
/// end of a sleep is no return.
class ResumeService : public Listener {
public:
    /// The step for which the player is waiting.
    enum class Step { None, Clock, NewerSave, TakenOver };

    ResumeService(TimeSyncService& time, const SaveSyncer& syncer, const OfflineTimeHandler& offlineTime,
                  DataSaveHandler& saver, const ConfigVersionChecker& configuration, RestartService& restart,
                  Lifecycle& lifecycle, Frames& frames, MessagingService& messages, RemoteSaveLoadService& saves,
                  const Input& input);

    /// Restarts the game with the save of another device. This device saves nothing more before that.
    void GoOnFromNewerSave();

    Step CurrentStep() const { return _isTakenOver ? Step::TakenOver : _step; }

private:
    void start();
    void noteView(const QString&) { _hasView = true; }
    void pause();
    void resume();
    void followTime();
    void finishWithoutResume();
    Routine begin(bool isPlayerBack);
    bool hasPlayer() const;
    Routine comeBack(bool isPlayerBack);
    void leaveToOtherDevice(bool isPlayerBack);
    Routine setClock();
    void payAbsence();
    void allowSave();
    void stopSaving();

    TimeSyncService& _time;
    const SaveSyncer& _syncer;
    const OfflineTimeHandler& _offlineTime;
    DataSaveHandler& _saver;
    RemoteSaveLoadService& _saves;
    const ConfigVersionChecker& _configuration;
    RestartService& _restart;
    Lifecycle& _lifecycle;
    Frames& _frames;
    const Input& _input;
    RoutineOwner _return;
    Step _step = Step::None;
    /// The real time at which the kingdom has loaded.
    double _startTime = 0;
    /// Whether this device has taken the kingdom over since the start.
    bool _isOwner = false;
    /// Whether another device has taken it over since.
    bool _isTakenOver = false;
    bool _isWaking = false;
    /// Whether the view of a town or of the map has loaded.
    bool _hasView = false;
    SleepWatch _sleepWatch;
    /// The seconds for which the towns have produced in the open game since the last paid absence, while it could not
    /// be saved yet.
    double _secondsAtWork = 0;
};

}
