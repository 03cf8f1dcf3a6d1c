#pragma once

#include "engine/events/Listener.h"
#include "online/account/SocialUser.h"

#include <functional>

namespace Quillmere {

class GameServices;

/// Signs players in to their platform and out again.
class SocialService : public Listener {
public:
    explicit SocialService(GameServices& platform) : _platform(platform) {}

    /// Answers whether the player is signed in now.
    void SignIn(SocialUser& user, std::function<void(bool)> onSuccess);
    void SignOut(SocialUser& user);

private:
    GameServices& _platform;
};

/// Signs in at the start those who asked for it. Who is not signed in needs no account of the platform's:
/// the start of the game goes on at once.
class SocialSignInHandler : public Listener {
public:
    SocialSignInHandler(SocialUser& user, SocialService& service) : _user(user), _service(service) {}

    void Initialize();
    void Dispose() { stopListening(); }

private:
    void follow();
    void checkSignIn();

    SocialUser& _user;
    SocialService& _service;
};

}
