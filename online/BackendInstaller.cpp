#include "online/BackendInstaller.h"

#include "engine/container/Container.h"
#include "engine/platform/GameServices.h"
#include "engine/storage/Preferences.h"
#include "online/account/AuthenticationService.h"
#include "online/account/BackendUserService.h"
#include "online/account/SocialSignInHandler.h"
#include "online/backend/AuthService.h"
#include "online/backend/SaveGameService.h"
#include "online/backend/TimeBackend.h"

namespace Quillmere {

void installBackend(Container& container) {
    container.single<JWTUtil>();
    container.single<BackendUser>();
    container.single<RequestHandler>();
    container.single<AuthService>();
    container.single<SaveGameService>().as<SaveGameAdapter>();
    container.single<TimeBackend>();
    container.single<BackendUserService>();
    container.single<AuthenticationService>();

    container.single<SocialUser>();
    container.single<SocialService>();
    container.single<SocialSignInHandler>()
        .initialise(&SocialSignInHandler::Initialize)
        .dispose(&SocialSignInHandler::Dispose);
}

}
