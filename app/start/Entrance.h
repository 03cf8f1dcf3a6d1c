#pragma once

#include "app/start/StartStatus.h"
#include "engine/routines/Routine.h"

namespace Quillmere {

class AuthenticationService;
class DataFolder;
class ProtectedPreferences;
class RequestHandler;
class SaveRecovery;
class SocialBackendUserDifferenceHandler;
class SocialUser;
class StartDocument;
struct BackendConfig;
struct CheatSettings;

/// Finds the account with which the game starts: the one that the player chose before a restart, the one of this
/// device, the one that the platform or the own server keeps, or a new one. Then it waits for the account's document.
class Entrance {
public:
    Entrance(AuthenticationService& authentication, SocialUser& socialUser,
             SocialBackendUserDifferenceHandler& platformOffer, ProtectedPreferences& preferences,
             StartDocument& document, SaveRecovery& recovery, const DataFolder& folder, RequestHandler& requests,
             const CheatSettings* cheats);

    void ChooseServer(const BackendConfig& servers) const;
    /// `Undefined` when the player is in, or else what he has to be told. Tries again for a while.
    Async<StartStatus> Enter();
    /// Leaves the account and begins a new one. Whether there is a new one.
    Async<bool> BeginAnew();
    /// The data folder when nothing can be written there, which keeps everybody out.
    QString UnwritableFolder() const;

private:
    Async<StartStatus> attempt();
    Async<StartStatus> login();
    Async<StartStatus> createAccount();
    bool adoptAccountSwitch();

    AuthenticationService& _authentication;
    SocialUser& _socialUser;
    SocialBackendUserDifferenceHandler& _platformOffer;
    ProtectedPreferences& _preferences;
    StartDocument& _document;
    SaveRecovery& _recovery;
    const DataFolder& _folder;
    RequestHandler& _requests;
    const CheatSettings* _cheats;
};

}
