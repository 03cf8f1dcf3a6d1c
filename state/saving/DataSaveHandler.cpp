/*
 * Turns requests to save, pauses and the end of the run into uploads of the save document. Each
 * way first asks MaySave(), then lets the repositories put their records into the document and
 * hands it to RemoteSaveLoadService, whose events or return values bring back the result. A pause
 * or a sleep shuts the gate until AllowSave(), whereas nothing here takes ForbidSave() back.
 */
#include "state/saving/DataSaveHandler.h"

#include "core/time/TimeSyncService.h"
#include "engine/events/Guard.h"
#include "engine/window/Lifecycle.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

DataSaveHandler::DataSaveHandler(RemoteSaveLoadService& saves, const SaveOrder& order, KingdomDataRepository& kingdom,
                                 Lifecycle& lifecycle)
    : _saves(saves), _order(order), _kingdom(kingdom) {
    saves.OnSavingSucceeded.add(*this, [this] { Report(true); });
    saves.OnSavingFailed.add(*this, [this](const RequestError&) { Report(false); });
    lifecycle.paused.add(this, &DataSaveHandler::pause);
    // Only notes the date; SaveAtTheEnd() sends it later.
    lifecycle.quitting.add(*this, [this] { _saveDate = TimeSyncService::Instance().Now(); });
}

void DataSaveHandler::Save(bool isSilentSave) {
    if (!MaySave()) return;
    if (!isSilentSave) SaveProcessStarted();
    putRecordsIntoDocument();
    _saves.Save();
}

Async<bool> DataSaveHandler::SilentSave() {
    if (!MaySave()) co_return false;
    putRecordsIntoDocument();
    const auto failure = co_await _saves.Upload();
    if (failure) Log::error("The game could not be saved: " + failure->message);
    const bool hasArrived = !failure;
    if (hasArrived != _hasLastArrived) Report(hasArrived);
    co_return hasArrived;
}

void DataSaveHandler::Report(bool hasArrived) {
    _hasLastArrived = hasArrived;
    SaveProcessFinished(hasArrived);
}

void DataSaveHandler::SaveAtTheEnd() {
    if (MaySave()) uploadAndWait();
}

void DataSaveHandler::pause() {
    if (!MaySave()) return;
    // Taken first, because both uploadAndWait() and closeGate() use this date.
    _saveDate = TimeSyncService::Instance().Now();
    uploadAndWait();
    closeGate();
}

void DataSaveHandler::NoteSleep() {
    if (!MaySave()) return;
    _saveDate = TimeSyncService::Instance().Now();
    // Changed in memory only, so the kingdom's record still marks where the absence began.
    _kingdom.Data().DateSinceLastSave = _saveDate;
    closeGate();
}

void DataSaveHandler::closeGate() {
    _isOpen = false;
    _pausedSince = _saveDate;
}

void DataSaveHandler::AllowSave() {
    _isOpen = true;
    _pausedSince.reset();
}

void DataSaveHandler::putRecordsIntoDocument() {
    Log::info("Pre save adaption");
    // Has to precede the repositories: once the kingdom's record is written into the document, a
    // new date would miss this save.
    guarded([&] { _kingdom.Data().DateSinceLastSave = TimeSyncService::Instance().Now(); });
    for (SavedData* repository : _order.repositories)
        guarded([&] { repository->SaveData(); }); // an exception must not keep the others from saving
}

void DataSaveHandler::uploadAndWait() {
    // The date travels in a request of its own, so it can be accepted although the upload of the
    // document below fails. If it is refused, the formerly accepted date stays.
    if (_saves.SaveSync("SaveDate", _saveDate)) _acceptedSaveDate = _saveDate;
    putRecordsIntoDocument();
    if (!_saves.SaveSync()) Log::error("The game could not be saved");
}

}
