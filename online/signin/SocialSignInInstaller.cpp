/*
 * Registers the sign-in services in the container as single instances. The three handlers also get
 * their Initialize and Dispose methods bound, while the two services are registered without
 * either.
 */
#include "online/signin/SocialSignInInstaller.h"

#include "engine/container/Container.h"
#include "online/signin/GooglePlaySavegameService.h"
#include "online/signin/GooglePlaySocialBackendUserSaver.h"
#include "online/signin/SocialBackendUserDifferenceHandler.h"
#include "online/signin/SocialSignInHandler.h"

namespace Quillmere {

namespace {

// Service needs accessible Initialize() and Dispose() methods, or the member pointers do not
// compile.
template<class Service>
void installFromStartToEnd(Container& backend) {
    backend.single<Service>().initialise(&Service::Initialize).dispose(&Service::Dispose);
}

}

void installSignIn(Container& backend) {
    backend.single<SocialService>();
    backend.single<GooglePlaySavegameService>();
    installFromStartToEnd<SocialSignInHandler>(backend);
    installFromStartToEnd<SocialBackendUserDifferenceHandler>(backend);
    installFromStartToEnd<GooglePlaySocialBackendUserSaver>(backend);
}

}
