/*
 * Settles which account wins when the platform keeps a different one from this device. compare()
 * runs at the start and on PropertyChanged of either user, and either marks the difference as
 * handled or opens the offer. Accept() has the platform's credentials checked, while Decline()
 * keeps the device's account. Each path of an offer that goes on without a restart ends in
 * settle(), which also lets untilHandled() finish.
 */
#include "online/signin/SocialBackendUserDifferenceHandler.h"

#include "engine/device/Log.h"
#include "online/account/AccountSwitch.h"
#include "online/account/AuthenticationService.h"

namespace Quillmere {

void SocialBackendUserDifferenceHandler::Initialize() {
    compare();
    const auto compareAgain = [this](ObservableObject&, const QString&) { compare(); };
    _socialUser.PropertyChanged.add(*this, compareAgain);
    _backendUser.PropertyChanged.add(*this, compareAgain);
}

void SocialBackendUserDifferenceHandler::Dispose() {
    stopListening();
    _routines.stopAll();
}

Routine SocialBackendUserDifferenceHandler::untilHandled() {
    // Only the lifetime of this object counts. It sits in the routine's frame, so DelaysStart()
    // turns false even when the routine is stopped halfway.
    const auto waiting = std::make_shared<bool>();
    _waitingStart = waiting;
    co_await until([this] { return _socialUser.BackendUserDifferenceHandled.get(); });
}

void SocialBackendUserDifferenceHandler::compare() {
    // The test of Offer keeps changes made during an open offer or a running login from opening it
    // again.
    if (Offer != None || !_socialUser.SignedIn() || !_socialUser.SocialBackendUserChecked ||
        _socialUser.BackendUserDifferenceHandled)
        return;
    const auto kept = _socialUser.SocialBackendUser.get();
    // When the platform keeps no account, there is no difference to handle, even if the device's account cannot be
    // written there.
    if (!kept || kept->UserId.get() == _backendUser.UserId.get())
        _socialUser.BackendUserDifferenceHandled = true;
    else if (_backendUser.IsInitialized())
        Offer = Open;
}

void SocialBackendUserDifferenceHandler::Accept() {
    if (Offer != Open) return;
    // Set before the routine starts, so that a second Accept() or a late Decline() does nothing.
    Offer = Accepted;
    _routines.start(AttemptSocialLogin());
}

void SocialBackendUserDifferenceHandler::Decline() {
    if (Offer == Open) keepDeviceAccount();
}

Routine SocialBackendUserDifferenceHandler::AttemptSocialLogin() {
    const auto kept = _socialUser.SocialBackendUser.get();
    // Refused is the default, so a platform account that is absent or not initialized is given up
    // without asking the backend.
    VerifiedLogin login{LoginOutcome::Refused};
    if (kept && kept->IsInitialized())
        login = co_await _authentication.IsUserValid(kept->UserId, *kept->CurrentPin.get());

    if (login.outcome == LoginOutcome::Accepted) {
        // Tested after the login, because the wait of the start may have ended in the meantime.
        if (!DelaysStart()) co_return _switch.RestartInto(kept->UserId, *kept->CurrentPin.get(), login.token);
        _authentication.SetAuthenticatedUser(kept->UserId, *kept->CurrentPin.get(), login.token);
        co_return settle();
    }
    if (login.outcome == LoginOutcome::Refused) {
        Log::error("Wrong credentials of the social backend user");
        keepDeviceAccount();
    } else {
        // The platform's account may be good: it stays there, and is offered again at the next start.
        settle();
    }
    OnLoginFailed();
}

void SocialBackendUserDifferenceHandler::keepDeviceAccount() {
    _socialUser.SocialBackendUser = nullptr;
    _socialUser.SaveBackendUser = true;
    settle();
}

void SocialBackendUserDifferenceHandler::settle() {
    // Set while Offer still blocks compare(), so that no change in between can open the offer
    // again.
    _socialUser.BackendUserDifferenceHandled = true;
    Offer = None;
}

}
