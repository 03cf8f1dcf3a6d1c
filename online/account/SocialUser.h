#pragma once

#include "online/account/BackendUser.h"

#include <memory>

namespace Quillmere {

class GameServices;
class Preferences;

/// The state of the player's sign-in to the platform's game services. The start of the game waits until the account
/// that the platform keeps has been looked up and compared with the one on this device.
class SocialUser : public ObservableObject {
public:
    SocialUser(const GameServices& platform, Preferences& preferences)
        : _platform(platform), _preferences(preferences) {}

    /// The platform's current state. Observers of "SignedIn" are notified of the value that was set here.
    bool SignedIn() const;
    void SetSignedIn(bool signedIn) { _signedIn = signedIn; }

    bool SignInOnStart() const;
    void SetSignInOnStart(bool wanted);

    /// The account that the platform keeps for the player, if any.
    Observable<std::shared_ptr<BackendUser>> SocialBackendUser{this, "SocialBackendUser"};
    Observable<bool> SocialBackendUserChecked{this, "SocialBackendUserChecked"};
    /// Whether the current account must still be written to the platform.
    Observable<bool> SaveBackendUser{this, "SaveBackendUser"};
    Observable<bool> BackendUserDifferenceHandled{this, "BackendUserDifferenceHandled"};

private:
    Observable<bool> _signedIn{this, "SignedIn"};
    const GameServices& _platform;
    Preferences& _preferences;
};

}
