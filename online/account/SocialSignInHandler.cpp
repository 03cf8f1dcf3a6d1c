/*
 * Signs the player in at the start if they asked for it, and resets the account comparison when
 * the sign-in state is set. Observing begins only after the first answer, so follow also calls
 * checkSignIn itself.
 */
#include "online/account/SocialSignInHandler.h"

#include "engine/device/Log.h"
#include "engine/platform/GameServices.h"

namespace Quillmere {

void SocialService::SignIn(SocialUser& user, std::function<void(bool)> onSuccess) {
    if (_platform.isSignedIn()) {
        Log::warning("SOCIAL - The social user already is authenticated");
        // Set even so, because observers are notified of the value set here.
        user.SetSignedIn(true);
        return onSuccess(true);
    }
    _platform.signIn({*this, [&user, onSuccess = std::move(onSuccess)](bool signedIn, const QString&) {
                          user.SetSignedIn(signedIn);
                          onSuccess(signedIn);
                      }});
}

void SocialService::SignOut(SocialUser& user) {
    _platform.signOut();
    user.SetSignedIn(false);
}

void SocialSignInHandler::Initialize() {
    if (_user.SignInOnStart()) return _service.SignIn(_user, [this](bool) { follow(); });
    _user.SetSignedIn(false);
    follow();
}

void SocialSignInHandler::follow() {
    _user.addObserver("SignedIn", this, &SocialSignInHandler::checkSignIn);
    checkSignIn();
}

void SocialSignInHandler::checkSignIn() {
    _user.SaveBackendUser = false;
    _user.SocialBackendUser = nullptr;
    // When signed out, both flags become true and leave nothing to wait for.
    _user.SocialBackendUserChecked = !_user.SignedIn();
    _user.BackendUserDifferenceHandled = !_user.SignedIn();
}

}
