#pragma once

#include "engine/events/Event.h"
#include "engine/routines/Routine.h"
#include "engine/time/DateTime.h"

namespace Quillmere {

class KingdomDataRepository;
class Lifecycle;
class RemoteSaveLoadService;
class SavedData;

/// All repositories, in the order in which they save.
struct SaveOrder {
    std::vector<SavedData*> repositories;
};

/// Saves the game when it is asked to, when the game pauses and when it ends.
///
/// Every upload passes one gate. It is closed until the kingdom stands, and again after every pause, for the player may
/// go on with another device meanwhile. ResumeService opens it when the absence is paid: a save says that the towns are
/// paid until now.
class DataSaveHandler : public Listener {
public:
    DataSaveHandler(RemoteSaveLoadService& saves, const SaveOrder& order, KingdomDataRepository& kingdom,
                    Lifecycle& lifecycle);

    /// A save that the player is to see has begun.
    Event<> SaveProcessStarted;
    /// Whether a save has arrived. Blocking ones don't tell, silent ones only when it is news.
    Event<bool> SaveProcessFinished;

    void Save(bool isSilentSave = true);
    /// Whether it has arrived.
    Async<bool> SilentSave();
    /// The last save of this run; waits for it.
    void SaveAtTheEnd();

    /// The device has slept without a pause. Closes the gate as that pause would have, but it is too late to upload.
    void NoteSleep();

    /// When the pause began after which the gate is still closed.
    std::optional<DateTime> PausedSince() const { return _pausedSince; }
    /// The date of the last pause that the backend knows of from this device.
    std::optional<DateTime> AcceptedSaveDate() const { return _acceptedSaveDate; }
    void AllowSave();
    void ForbidSave() { _isForbidden = true; }
    bool MaySave() const { return _isOpen && !_isForbidden; }

private:
    void pause();
    void closeGate();
    void finish(bool hasArrived);
    void putRecordsIntoDocument();
    void uploadAndWait();

    RemoteSaveLoadService& _saves;
    const SaveOrder& _order;
    KingdomDataRepository& _kingdom;
    DateTime _saveDate;
    std::optional<DateTime> _acceptedSaveDate;
    std::optional<DateTime> _pausedSince;
    bool _isOpen = false;
    bool _isForbidden = false;
    bool _hasLastArrived = true;
};

}
