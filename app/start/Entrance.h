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

/// How entering has ended.
struct EntranceResult {
    /// `Undefined` on success, and otherwise the status to show.
    StartStatus status = StartStatus::Undefined;
    /// The HTTP status of the answer that has ended the last attempt, 0 when none came.
    int serverStatus = 0;
};

/// Finds the account with which the game starts: the one that the player has chosen before a restart, the one of this
/// device, the one that the platform or the own server keeps, or a new one. Then it loads the account's save document.
class Entrance {
public:
    Entrance(AuthenticationService& authentication, SocialUser& socialUser,
             SocialBackendUserDifferenceHandler& platformOffer, ProtectedPreferences& preferences,
             StartDocument& document, SaveRecovery& recovery, const DataFolder& folder, RequestHandler& requests,
             const CheatSettings* cheats);

    void ChooseServer(const BackendConfig& servers) const;
    /// With `repeats`, failed attempts are repeated for a while.
    Async<EntranceResult> Enter(bool repeats);
    /// Replaces the account by a new one. Returns whether that has succeeded.
    Async<bool> BeginAnew();
    /// The path of the data folder if nothing can be written there, so that no start can succeed; otherwise empty.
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
