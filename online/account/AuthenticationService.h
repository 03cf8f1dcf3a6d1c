#pragma once

#include "engine/routines/Routine.h"
#include "online/account/SocialUser.h"

namespace Quillmere {

class AuthService;
class BackendUserService;

enum class LoginOutcome {
    Accepted,
    /// The backend knows no such account, or its PIN is another.
    Refused,
    /// The login could not be checked, because the backend did not answer or failed.
    Failed
};

struct VerifiedLogin {
    LoginOutcome outcome;
    /// The token of an accepted login. It has not been stored yet.
    QString token = {};
};

/// Chooses and checks the account that the game uses.
class AuthenticationService {
public:
    AuthenticationService(BackendUser& backendUser, AuthService& accounts, BackendUserService& store,
                          const SocialUser& socialUser)
        : _backendUser(backendUser), _accounts(accounts), _store(store), _socialUser(socialUser) {}

    /// Uses the account that is stored on this device, if there is one. Sends no request.
    bool TryAuthenticate();
    /// Uses the account that the player's platform keeps, if there is one. Sends no request.
    bool TryAuthenticateWithSocialBackendUser();
    /// Creates an account and uses it. Returns false, and changes nothing, when that fails.
    Async<bool> CreateNewAccount();

    Async<VerifiedLogin> IsUserValid(QString userId, QString pin);
    Async<LoginOutcome> IsCurrentUserValid();
    void SetAuthenticatedUser(const QString& newUserId, const QString& newPin, const QString& newToken);

private:
    BackendUser& _backendUser;
    AuthService& _accounts;
    BackendUserService& _store;
    const SocialUser& _socialUser;
};

}
