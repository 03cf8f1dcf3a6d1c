#include "online/account/AuthenticationService.h"

#include "online/account/BackendUserService.h"
#include "online/backend/AuthService.h"

namespace Quillmere {

bool AuthenticationService::TryAuthenticate() { return _store.TryLoad(_backendUser); }

bool AuthenticationService::TryAuthenticateWithSocialBackendUser() {
    const auto kept = _socialUser.SocialBackendUser.get();
    if (!kept || !kept->IsInitialized()) return false;
    _store.SaveUserCredentials(_backendUser, kept->UserId, kept->CurrentPin, {});
    return true;
}

Async<bool> AuthenticationService::CreateNewAccount() {
    try {
        // All accounts of this game have the locale "de", whatever the player's language.
        const LoginResponse account = co_await _accounts.CreataAccount("de");
        if (!account.success) throw RequestError("The backend refused.");
        const auto data = JWTUtil::GetTokenData(account.token);
        if (!data) throw RequestError("Couldn't parse token data.", 0, RequestError::InternalError);
        SetAuthenticatedUser(data->userId, account.Pin(), account.token);
        Log::info("Account creation succeeded!");
        co_return true;
    } catch (const RequestError& error) {
        Log::error("Creating Account failed: " + error.message);
        co_return false;
    }
}

Async<VerifiedLogin> AuthenticationService::IsUserValid(QString userId, QString pin) {
    try {
        const LoginResponse answer = co_await _accounts.IsUserValid(userId, pin);
        co_return VerifiedLogin{answer.success ? LoginOutcome::Accepted : LoginOutcome::Refused, answer.token};
    } catch (const RequestError& error) {
        // Anybody who knows an id can make the backend slow down its logins. So the current account counts as accepted,
        // and its stored token is used.
        if (error.responsCode == 429 && userId == _backendUser.UserId && pin == _backendUser.CurrentPin.get())
            co_return LoginOutcome::Accepted;
        const bool refused = error.responsCode == 401 || error.responsCode == 403;
        co_return VerifiedLogin{refused ? LoginOutcome::Refused : LoginOutcome::Failed};
    }
}

Async<LoginOutcome> AuthenticationService::IsCurrentUserValid() {
    const QString pin = _backendUser.CurrentPin.get().value_or(QString());
    const VerifiedLogin login = co_await IsUserValid(_backendUser.UserId, pin);
    co_return login.outcome;
}

void AuthenticationService::SetAuthenticatedUser(const QString& newUserId, const QString& newPin,
                                                 const QString& newToken) {
    if (!_store.SaveUserCredentials(_backendUser, newUserId, newPin, newToken))
        Log::error("Saving newly created account failed");
}

}
