/*
 * Signs the player in at the start and sets the two flags that hold the start back:
 * SocialBackendUserChecked and BackendUserDifferenceHandled. An answer from the platform passes
 * through SocialService::SignIn() into the user, and then follow() stops the timeout and begins to
 * observe the user. From then on checkSignIn() resets the flags whenever SignedIn changes.
 */
#include "online/signin/SocialSignInHandler.h"

#include "engine/device/Log.h"
#include "engine/platform/GameServices.h"

namespace Quillmere {

void SocialService::Init() {
    if (_platform.isSignedIn()) return Log::warning("SOCIAL - The Social Service already is initialized");
    _platform.activate();
}

void SocialService::SignIn(SocialUser& user, std::function<void(bool)> onSuccess) {
    // The user is updated before the callback runs, because follow() reads SignedIn() from it. The
    // user is captured by reference and must outlive the answer.
    const auto onSignIn = [&user, onSuccess = std::move(onSuccess)](bool signedIn, const QString& /*error*/) {
        user.SetSignedIn(signedIn);
        if (onSuccess) onSuccess(signedIn);
    };
    if (_platform.isSignedIn()) {
        Log::warning("SOCIAL - The social user already is authenticated");
        return onSignIn(true, {});
    }
    try {
        _platform.signIn({*this, onSignIn});
    } catch (const std::exception& error) {
        Log::error(QString("Error while authenticating social user: %1 | SocialService").arg(error.what()));
        onSignIn(false, {});
    }
}

void SocialService::SignOut(SocialUser& user) {
    _platform.signOut();
    user.SetSignedIn(false);
}

QString SocialService::Name() const { return _platform.name(); }

QString SocialService::Icon() const { return _platform.icon(); }

bool SocialService::ShouldShowSignInOutButton() const { return _platform.isAvailable(); }

void SocialSignInHandler::Initialize() {
    _service.Init();
    if (_user.SignInOnStart()) {
        // The timeout starts first, because SignIn() can answer before it returns. Started
        // afterwards, it would miss the stopAll() in follow() and later set both flags despite the
        // answer.
        _timeout.start(goOnWithoutAnswer());
        return _service.SignIn(_user, [this](bool) { follow(); });
    }
    _user.SetSignedIn(false);
    follow();
}

void SocialSignInHandler::Dispose() {
    stopListening();
    _timeout.stopAll();
}

/// Lets the game start when the platform does not answer in time. A later answer counts as a sign-in during play.
Routine SocialSignInHandler::goOnWithoutAnswer() {
    co_await realSeconds(_platform.patience());
    _user.SocialBackendUserChecked = true;
    _user.BackendUserDifferenceHandled = true;
}

void SocialSignInHandler::follow() {
    _timeout.stopAll();
    _user.addObserver("SignedIn", this, &SocialSignInHandler::checkSignIn);
    // SetSignedIn() ran before the observer was added, so the first check is made by hand.
    checkSignIn();
}

void SocialSignInHandler::checkSignIn() {
    _user.SaveBackendUser = false;
    _user.SocialBackendUser = nullptr;
    // This flag must fall before the next one. In the other order, compare() could find a finished
    // check with no account, and would mark the difference as handled too early.
    _user.SocialBackendUserChecked = !_user.SignedIn();
    _user.BackendUserDifferenceHandled = !_user.SignedIn();
}

}
