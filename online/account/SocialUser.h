#pragma once

#include "online/account/BackendUser.h"

#include <memory>

namespace Quillmere {

class GameServices;
class Preferences;

/// How the player stands with the game services of their platform.
/// The start of the game waits until the account kept there was looked for, and compared with the one on this device.
class SocialUser : public ObservableObject {
public:
    SocialUser(const GameServices& platform, Preferences& preferences)
        : _platform(platform), _preferences(preferences) {}

    /// What the platform says now; observers are told what was set.
    bool SignedIn() const;
    void SetSignedIn(bool signedIn) { _signedIn = signedIn; }

    bool SignInOnStart() const;
    void SetSignInOnStart(bool wanted);

    /// The account that the platform keeps for the player, if any.
    Observable<std::shared_ptr<BackendUser>> SocialBackendUser{this, "SocialBackendUser"};
    Observable<bool> SocialBackendUserChecked{this, "SocialBackendUserChecked"};
    /// The platform does not have the current account yet.
    Observable<bool> SaveBackendUser{this, "SaveBackendUser"};
    Observable<bool> BackendUserDifferenceHandled{this, "BackendUserDifferenceHandled"};

private:
    Observable<bool> _signedIn{this, "SignedIn"};
    const GameServices& _platform;
    Preferences& _preferences;
};

}
