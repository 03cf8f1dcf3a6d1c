#include "online/BackendInstaller.h"

#include "engine/container/Container.h"
#include "engine/device/Device.h"
#include "engine/platform/GameServices.h"
#include "engine/storage/Preferences.h"
#include "online/account/AccountSwitch.h"
#include "online/account/AuthenticationService.h"
#include "online/account/BackendUserService.h"
#include "online/backend/AuthService.h"
#include "online/backend/BackendProbe.h"
#include "online/backend/SaveGameService.h"
#include "online/seasons/SeasonBackend.h"
#include "state/saving/RemoteSaveLoadService.h"

namespace Quillmere {

void installBackend(Container& container) {
    container.single<JWTUtil>();
    container.single<BackendUser>();
    container.single<RequestHandler>();
    container.single<AuthService>();
    container.single<SaveGameService>().as<SaveGameAdapter>();
    container.single<RemoteSaveLoadService>();
    container.single<TimeBackend>().as<ServerClock>();
    container.single<SeasonBackend>();
    container.single<BackendProbe>().as<ServerProbe>();
    container.single<BackendUserService>();
    container.single<AuthenticationService>();
    container.single<AccountSwitch>();
    container.single<SocialUser>();
}

}
