#include "production/workers/UnlockManagerPopup.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "ui/popups/PopupCreationService.h"

namespace Quillmere {

void UnlockManagerPopup::Construct(const ManagerUnlock& unlock, const MessagingService& messages) {
    _messages = &messages;
    _submitAction = unlock.SubmitAction;
    _option = unlock.Option;
    _costs = unlock.DiamondCosts;
    emit constructed();
}

void UnlockManagerPopup::started() { _messages->Broadcast(TownEvents::UnlockManagerPopupOpen, true); }

void UnlockManagerPopup::tornDown() { _messages->Broadcast(TownEvents::UnlockManagerPopupOpen, false); }

void UnlockManagerPopup::submit() {
    if (isClosing()) return;
    StartOutAnimation();
    _submitAction();
}

PopupViewModel& PopupCreationService::CreateUnlockDistributeWorkersPopup(Action submit, double diamondCosts) {
    return make("UnlockManagerPopupLook.qml",
                ManagerUnlock{"UnlockDistributeWorkers", std::move(submit), diamondCosts});
}

PopupViewModel& PopupCreationService::CreateUnlockMultiBuildPopup(Action submit, double diamondCosts) {
    return make("UnlockManagerPopupLook.qml", ManagerUnlock{"UnlockMultiBuild", std::move(submit), diamondCosts});
}

}
