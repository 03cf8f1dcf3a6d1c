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
/// Uploads are allowed only while `MaySave()`. They are forbidden until the kingdom has loaded, and again after every
/// pause, for the player may have played on with another device. ResumeService calls `AllowSave()` after it has paid
/// the time of absence, for a save states that the towns are paid up to now.
class DataSaveHandler : public Listener {
public:
    DataSaveHandler(RemoteSaveLoadService& saves, const SaveOrder& order, KingdomDataRepository& kingdom,
                    Lifecycle& lifecycle);

    /// Raised when a save begins that the player should see.
    Event<> SaveProcessStarted;
    /// Raised with the result of a save: true when it has arrived. Blocking saves don't raise it, silent ones only when
    /// the result differs from that of the last save.
    Event<bool> SaveProcessFinished;

    void Save(bool isSilentSave = true);
    /// Uploads the game, and returns whether it has arrived.
    Async<bool> SilentSave();
    /// Tells the player whether the last attempt to save has succeeded.
    void Report(bool hasArrived);
    /// Makes the last save of this run, and waits for it.
    void SaveAtTheEnd();

    /// Call this when the device has slept and no pause was reported. It forbids saving as a pause does, but uploads
    /// nothing.
    void NoteSleep();

    /// The beginning of the last pause, while saving is still forbidden after it.
    std::optional<DateTime> PausedSince() const { return _pausedSince; }
    /// The date of the last pause that this device could report to the backend.
    std::optional<DateTime> AcceptedSaveDate() const { return _acceptedSaveDate; }
    void AllowSave();
    void ForbidSave() { _isForbidden = true; }
    bool MaySave() const { return _isOpen && !_isForbidden; }

private:
    void pause();
    void closeGate();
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
