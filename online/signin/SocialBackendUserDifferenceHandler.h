#pragma once

#include "engine/routines/Routine.h"
#include "online/account/SocialUser.h"

namespace Quillmere {

class AccountSwitch;
class AuthenticationService;

/// Compares the account that the platform keeps with the one on this device. When they differ, it offers the platform's
/// account. The look of the offer observes `Offer`, and calls Accept() or Decline().
class SocialBackendUserDifferenceHandler : public ObservableObject, public Listener {
public:
    enum OfferState { None, Open, Accepted };

    SocialBackendUserDifferenceHandler(SocialUser& socialUser, BackendUser& backendUser,
                                       AuthenticationService& authentication, const AccountSwitch& accountSwitch,
                                       Routines& routines)
        : _socialUser(socialUser),
          _backendUser(backendUser),
          _authentication(authentication),
          _switch(accountSwitch),
          _routines(routines) {}

    void Initialize();
    void Dispose();

    Observable<OfferState> Offer{this, "Offer"};
    /// Raised when the login with the offered account has failed.
    Event<> OnLoginFailed;

    void Accept();
    /// Keeps the device's account, which then replaces the one at the platform.
    void Decline();

    /// The start of the game awaits this before it loads the save document. Only during this wait can the account be
    /// changed without a restart, for later a kingdom may already be loading.
    Routine untilHandled();
    bool DelaysStart() const { return !_waitingStart.expired(); }

private:
    void compare();
    Routine AttemptSocialLogin();
    void keepDeviceAccount();
    void settle();

    SocialUser& _socialUser;
    BackendUser& _backendUser;
    AuthenticationService& _authentication;
    const AccountSwitch& _switch;
    RoutineOwner _routines;
    /// Expired unless `untilHandled` is waiting. That routine owns the object, for it may be stopped at any time.
    std::weak_ptr<void> _waitingStart;
};

}
