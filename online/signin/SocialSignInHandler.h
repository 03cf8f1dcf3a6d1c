#pragma once

#include "engine/routines/Routine.h"
#include "online/account/SocialUser.h"

namespace Quillmere {

class GameServices;

/// Signs players in to their platform and out again.
class SocialService : public Listener {
public:
    explicit SocialService(GameServices& platform) : _platform(platform) {}

    void Init();
    /// Signs the player in, and answers whether that has succeeded.
    void SignIn(SocialUser& user, std::function<void(bool)> onSuccess);
    void SignOut(SocialUser& user);

    QString Name() const;
    QString Icon() const;
    bool ShouldShowSignInOutButton() const;
    bool ShouldShowSocialAchievementsButton() const { return ShouldShowSignInOutButton(); }

private:
    GameServices& _platform;
};

/// Signs the player in at the start if the player has chosen that. Without a sign-in there is no account at the
/// platform to wait for, and the start of the game continues at once.
class SocialSignInHandler : public Listener {
public:
    SocialSignInHandler(SocialUser& user, SocialService& service, const GameServices& platform, Routines& routines)
        : _user(user), _service(service), _platform(platform), _timeout(routines) {}

    void Initialize();
    void Dispose();

private:
    Routine goOnWithoutAnswer();
    void follow();
    void checkSignIn();

    SocialUser& _user;
    SocialService& _service;
    const GameServices& _platform;
    RoutineOwner _timeout;
};

}
