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
    /// Nothing is known: the backend did not answer, or could not.
    Failed
};

struct VerifiedLogin {
    LoginOutcome outcome;
    /// Of an accepted login. It has not been stored.
    QString token = {};
};

/// Decides which account the game goes on with.
class AuthenticationService {
public:
    AuthenticationService(BackendUser& backendUser, AuthService& accounts, BackendUserService& store,
                          const SocialUser& socialUser)
        : _backendUser(backendUser), _accounts(accounts), _store(store), _socialUser(socialUser) {}

    /// Goes on with the account stored on this device, if there is one. Asks no server.
    bool TryAuthenticate();
    /// Goes on with the account that the player's platform keeps, if there is one. Asks no server.
    bool TryAuthenticateWithSocialBackendUser();
    /// Whether a new account was made. Otherwise nothing has changed.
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
