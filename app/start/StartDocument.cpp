#include "app/start/StartDocument.h"

#include "app/start/SaveRecovery.h"
#include "engine/device/Log.h"
#include "online/account/BackendUser.h"
#include "state/saving/DocumentCheck.h"
#include "state/saving/LocalDataRepository.h"
#include "state/saving/RemoteSaveLoadService.h"

namespace Quillmere {

Async<StartStatus> StartDocument::Obtain() {
    if (_user.UserId.get() == _userWithoutDocument) co_return co_await Begin();
    bool isNew = false, isUnreadable = false, isFromNewerGame = false;
    const Subscription failed = _saves.OnLoadingFailed.subscribe(
        [&](const RequestError& error) { isUnreadable = error.errorType == RequestError::InternalError; });
    const Subscription nothingStored = _saves.OnNothingStored.subscribe([&] { isNew = true; });
    const Subscription newerGame = _saves.OnUpgradeNeeded.subscribe([&] { isFromNewerGame = true; });
    co_await _saves.InitialLoad();
    if (isFromNewerGame) co_return StartStatus::PleaseUpgrade;
    if (isUnreadable && !_recovery.mendUnreadableDocument()) co_return StartStatus::UnreadableSave;
    if (isNew && !_recovery.mendMissingDocument()) co_return co_await Begin();
    const bool isWhole = _saves.IsLoaded() && !_recovery.mendRecords();
    co_return isWhole ? StartStatus::Undefined : StartStatus::TryAgain;
}

Async<StartStatus> StartDocument::Begin() {
    LocalData document = _earlierInstallation.Data();
    // Uploads that failed have been counted too.
    document.Increment = std::max(document.Increment, _saves.Document().Increment);
    if (isFromNewerGame(document)) co_return StartStatus::PleaseUpgrade;
    _saves.Initialize(std::move(document));
    _recovery.putAsideUnreadableRecords();
    bool hasArrived = false;
    const Subscription saved = _saves.OnSavingSucceeded.subscribe([&] { hasArrived = true; });
    const Subscription failed = _saves.OnSavingFailed.subscribe(
        [](const RequestError& error) { Log::error("The first save failed: " + error.message); });
    co_await _saves.InitialSave();
    if (hasArrived) _userWithoutDocument.clear();
    co_return hasArrived ? StartStatus::Undefined : StartStatus::TryAgain;
}

void StartDocument::ExpectNone() { _userWithoutDocument = _user.UserId; }

}
