/*
 * Leads from the locked account screen over a confirmed warning to a login attempt. The two flags
 * decide what the button does: nothing while busy, a login once unblocked, otherwise the warning.
 */
#include "online/accountscreen/AccountView.h"

#include "online/accountscreen/AccountPopup.h"
#include "online/accountscreen/LoginService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void AccountView::Construct(LoginService& login, PopupCreationService& popups, PopupHandler& popupHandler,
                            KingdomDataRepository& kingdom) {
    _login = &login;
    _popups = &popups;
    _popupHandler = &popupHandler;
    kingdom.Data().UserData.Account.AccountViewOpened = true;
}

void AccountView::buttonClick(const QString& typedId, const QString& typedPin) {
    if (_busy) return;
    if (_unblocked) {
        // Pasted texts often bring a blank or a line break along.
        start(attemptLogin(typedId.trimmed(), typedPin.trimmed()));
        return;
    }
    // The screen may be gone by the time the player agrees, hence a reference that can be tested.
    const auto unblock = [view = Ref(this)] {
        if (view) view->show(true, false);
    };
    _popupHandler->RequestDisplayPopup(
        _popups->CreateAccountPopup({AccountPopup::Identifier::AccountChangeUserPopup, unblock}));
}

Routine AccountView::attemptLogin(QString userId, QString pin) {
    show(true, true);
    const LoginService::Outcome outcome = co_await _login->AttemptLogin(userId, pin);
    // Wrong credentials leave the fields open for another try, other outcomes lock them. Before a
    // restart the screen stays busy, so the button can't begin a second login.
    if (outcome != LoginService::Outcome::Restarting) show(outcome == LoginService::Outcome::WrongCredentials, false);
}

void AccountView::show(bool unblocked, bool busy) {
    _unblocked = unblocked;
    _busy = busy;
    emit changed();
}

}
