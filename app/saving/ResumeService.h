#pragma once

#include "engine/events/Listener.h"
#include "engine/routines/Routine.h"
#include "engine/time/DateTime.h"

namespace Quillmere {

class ConfigVersionChecker;
class DataSaveHandler;
class Frames;
class Lifecycle;
class MessagingService;
class OfflineTimeHandler;
class RemoteSaveLoadService;
class RestartService;
class SaveSyncer;
class TimeSyncService;

/// The one place that says in which order the game comes back from a pause: the clock is set, the save of another
/// device is looked for, the absence is paid, the game is saved, and only then may a new configuration restart it.
/// When the kingdom stands after a start, its save and its configuration are fresh: only the clock and the absence are
/// left. A kingdom that never stands is never saved.
/// A computer that has slept with the window open counts as having paused.
/// A game that was left open while its player has gone on with another device saves nothing more. It goes on from there
/// when he is back: by itself it would take the kingdom from the other device again.
class ResumeService : public Listener {
public:
    /// What the player waits for.
    enum class Step { None, Clock, NewerSave, TakenOver };

    ResumeService(TimeSyncService& time, const SaveSyncer& syncer, const OfflineTimeHandler& offlineTime,
                  DataSaveHandler& saver, const ConfigVersionChecker& configuration, RestartService& restart,
                  Lifecycle& lifecycle, Frames& frames, MessagingService& messages, RemoteSaveLoadService& saves);

    /// Starts the game again with what another device has saved. This device saves nothing more before that.
    void GoOnFromNewerSave();

    Step CurrentStep() const { return _isTakenOver ? Step::TakenOver : _step; }

private:
    void start();
    void pause();
    void resume();
    void followTime();
    void finishWithoutResume();
    Routine begin();
    Routine comeBack();
    Routine setClock();
    void payAbsence();
    void stopSaving();

    TimeSyncService& _time;
    const SaveSyncer& _syncer;
    const OfflineTimeHandler& _offlineTime;
    DataSaveHandler& _saver;
    const ConfigVersionChecker& _configuration;
    RestartService& _restart;
    Lifecycle& _lifecycle;
    Frames& _frames;
    RoutineOwner _return;
    Step _step = Step::None;
    bool _isTakenOver = false;
    /// Real time. None when no frame has run since the start or the last pause.
    std::optional<double> _lastFrame;
    /// How long the towns have worked before the player's eyes during an absence that is not paid yet.
    double _secondsAtWork = 0;
};

}
