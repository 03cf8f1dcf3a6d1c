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
    const LoadOutcome outcome = co_await _saves.InitialLoad();
    switch (outcome) {
    case LoadOutcome::Loaded:
        co_return _recovery.mendRecords() ? StartStatus::TryAgain : StartStatus::Undefined;
    case LoadOutcome::NothingStored:
        if (_recovery.mendMissingDocument()) co_return StartStatus::TryAgain;
        co_return co_await Begin();
    case LoadOutcome::FromNewerGame:
        co_return StartStatus::PleaseUpgrade;
    case LoadOutcome::Unreadable:
        co_return _recovery.mendUnreadableDocument() ? StartStatus::TryAgain : StartStatus::UnreadableSave;
    case LoadOutcome::Failed:
        break;
    }
    co_return StartStatus::TryAgain;
}

Async<StartStatus> StartDocument::Begin() {
    LocalData document = _earlierInstallation.Data();
    // Failed uploads were counted too, so the larger number is used.
    document.Increment = std::max(document.Increment, _saves.Document().Increment);
    if (isFromNewerGame(document)) co_return StartStatus::PleaseUpgrade;
    _saves.Initialize(std::move(document));
    _recovery.putAsideUnreadableRecords();
    if (const auto failure = co_await _saves.InitialSave()) {
        Log::error("The first save failed: " + failure->message);
        co_return StartStatus::TryAgain;
    }
    _userWithoutDocument.clear();
    co_return StartStatus::Undefined;
}

void StartDocument::ExpectNone() { _userWithoutDocument = _user.UserId; }

}
