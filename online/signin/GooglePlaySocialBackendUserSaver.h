#pragma once

#include "engine/routines/Routine.h"
#include "online/account/SocialUser.h"

namespace Quillmere {

class GooglePlaySavegameService;

/// Keeps the player's id and PIN in a saved game of the platform, where a new installation finds them.
/// It looks there once for each sign-in, and writes when `SocialUser::SaveBackendUser` asks for it.
class GooglePlaySocialBackendUserSaver : public Listener {
public:
    static constexpr auto SAVE_FILE_NAME = "SocialBackendUser";

    GooglePlaySocialBackendUserSaver(SocialUser& socialUser, BackendUser& backendUser,
                                     GooglePlaySavegameService& savedGames, Routines& routines)
        : _socialUser(socialUser),
          _backendUser(backendUser),
          _savedGames(savedGames),
          _time(routines.time()),
          _routines(routines) {}

    void Initialize();
    void Dispose();

private:
    void onPropertyChanged(ObservableObject&, const QString& name);
    void checkIfDue();
    Routine check();
    Async<std::optional<QByteArray>> read();
    Routine save();

    SocialUser& _socialUser;
    BackendUser& _backendUser;
    GooglePlaySavegameService& _savedGames;
    const FrameTime& _time;
    RoutineOwner _routines;
    bool _checkingBackendUser = false;
};

}
