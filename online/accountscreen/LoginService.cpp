/*
 * Carries a typed id and PIN through three gates: both are filled in, the backend accepts them,
 * and the player agrees in a popup. Failing at either of the first two ends in the same popup and
 * in WrongCredentials. Only after the player agrees does the switch get the id, the PIN and the
 * token from the check.
 */
#include "online/accountscreen/LoginService.h"

#include "engine/routines/Task.h"
#include "online/account/AccountSwitch.h"
#include "online/account/AuthenticationService.h"
#include "online/accountscreen/AccountPopup.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

Async<LoginService::Outcome> LoginService::AttemptLogin(QString userId, QString pin) {
    if (userId.isEmpty() || pin.isEmpty()) co_return reportWrongCredentials();
    const VerifiedLogin login = co_await _authentication.IsUserValid(userId, pin);
    if (login.outcome != LoginOutcome::Accepted) co_return reportWrongCredentials();

    // Both callbacks hold a copy of this task, and the coroutine stays suspended at co_await until
    // one of them completes it.
    const Task<bool> confirmed;
    const auto confirm = [confirmed] { confirmed.complete(true); };
    const auto cancel = [confirmed] { confirmed.complete(false); };
    _popupHandler.RequestDisplayPopup(
        _popups.CreateAccountPopup({AccountPopup::Identifier::LoginServiceRestartPopup, confirm, cancel, cancel}));
    if (const bool isConfirmed = co_await confirmed; !isConfirmed) co_return Outcome::Canceled;
    _switch.RestartInto(userId, pin, login.token);
    co_return Outcome::Restarting;
}

LoginService::Outcome LoginService::reportWrongCredentials() {
    _popupHandler.RequestDisplayPopup(_popups.CreateCredentialsWrongPopup());
    return Outcome::WrongCredentials;
}

}
