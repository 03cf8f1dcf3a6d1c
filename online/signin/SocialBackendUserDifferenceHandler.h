#pragma once

#include "engine/routines/Routine.h"
#include "online/account/SocialUser.h"

namespace Quillmere {

class AccountSwitch;
class AuthenticationService;

/// Compares the account that the platform keeps with the one on this device. When they differ, it offers the
/// platform's; whoever shows the offer observes `Offer` and answers it.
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
    /// The accepted offer came to nothing.
    Event<> OnLoginFailed;

    void Accept();
    /// The device's account replaces the one that the platform keeps.
    void Decline();

    /// The start of the game waits here before it loads the save document. Only meanwhile can the account change in
    /// place; at any other time a kingdom may be on its way, and the change takes a restart.
    Routine untilHandled();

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
    /// Held by `untilHandled`, whose routine may be stopped.
    std::weak_ptr<void> _waitingStart;
};

}
