#pragma once

#include "engine/events/Listener.h"
#include "engine/routines/Routine.h"
#include "online/social/User.h"

namespace Quillmere {

class SocialNetwork;

/// Signs in to the social network and reads the player's profile. A sign-in that fails throws a LoginError.
class FBLogin : public Listener {
public:
    explicit FBLogin(SocialNetwork& network) : _network(network) {}

    void Initialize();
    Async<User> SignIn();
    Routine SignIn(ILoginCallback& listener);
    /// Shows the network's sign-in screen only when the network has kept no sign-in.
    Async<User> SilentSignIn();
    void SignOut();

private:
    Async<User> queryProfile();

    SocialNetwork& _network;
};

}
