/*
 * Registers the social services in the container as single instances. FBLogin and
 * SocialProfileBackendUpdater also have an Initialize method bound, while the others are
 * registered without one.
 */
#include "online/social/SocialInstaller.h"

#include "engine/container/Container.h"
#include "online/social/FBLogin.h"
#include "online/social/SocialBackend.h"
#include "online/social/SocialConnectsService.h"
#include "online/social/SocialLogin.h"
#include "online/social/SocialProfileBackendUpdater.h"

namespace Quillmere {

void installSocial(Container& game) {
    game.single<SocialBackend>();
    game.single<SocialConnectsService>();
    game.single<FBLogin>().initialise(&FBLogin::Initialize);
    game.single<SocialLogin>();
    game.single<SocialProfileBackendUpdater>().initialise(&SocialProfileBackendUpdater::Initialize);
}

}
