/*
 * Turns the player's answer into at most one action: agreeing, declining and closing all start the
 * closing animation, then run their own action if there is one.
 */
#include "online/accountscreen/AccountPopup.h"

#include "engine/data/EnumNames.h"
#include "ui/popups/PopupCreationService.h"

namespace Quillmere {

void AccountPopup::Construct(const AccountQuestion& question) {
    _question = &question;
    _identifier = enumName(question.Identifier);
    emit constructed();
}

void AccountPopup::ok() { answer(_question->OnOk); }

void AccountPopup::cancel() { answer(_question->OnCancel); }

void AccountPopup::close() { answer(_question->OnDismiss); }

void AccountPopup::answer(const std::function<void()>& action) {
    // Drops a second tap while the popup closes, so that no further action runs.
    if (isClosing()) return;
    StartOutAnimation();
    if (action) action();
}

PopupViewModel& PopupCreationService::CreateAccountPopup(AccountQuestion question) {
    return make("AccountPopupLook.qml", std::move(question));
}

}
