#pragma once

#include "engine/routines/Routine.h"

#include <QString>

namespace Quillmere {

class AccountSwitch;
class AuthenticationService;
class PopupCreationService;
class PopupHandler;

/// Switches to the account whose id and PIN the player has typed.
class LoginService {
public:
    enum class Outcome { WrongCredentials, Canceled, Restarting };

    LoginService(AuthenticationService& authentication, const AccountSwitch& accountSwitch,
                 PopupCreationService& popups, PopupHandler& popupHandler)
        : _authentication(authentication), _switch(accountSwitch), _popups(popups), _popupHandler(popupHandler) {}

    /// Checks id and PIN at the backend, then asks the player to confirm the restart.
    Async<Outcome> AttemptLogin(QString userId, QString pin);

private:
    Outcome reportWrongCredentials();

    AuthenticationService& _authentication;
    const AccountSwitch& _switch;
    PopupCreationService& _popups;
    PopupHandler& _popupHandler;
};

}
