#include "app/GameProcess.h"

#include "core/restart/RestartService.h"
#include "engine/device/Device.h"
#include "engine/device/ScreenSleep.h"
#include "engine/network/HttpClient.h"
#include "engine/platform/AttributionService.h"
#include "engine/platform/DesktopBrowser.h"
#include "engine/platform/DesktopNotifications.h"
#include "engine/platform/GameServices.h"
#include "engine/platform/SocialNetwork.h"
#include "engine/platform/WhatsUpPlugin.h"
#include "engine/random/Random.h"
#include "engine/storage/Preferences.h"
#include "server/ServerInUse.h"

namespace Quillmere {

void installPlatform(Container& process) {
    process.single<GameServices>();
    process.single<SocialNetwork>();
    process.single<AttributionService>();
    process.single<WhatsUpPlugin>();
    process.single<DeviceNotifications>();
}

GameProcess::GameProcess(IRestartable& restartable, const DataFolder& folder, Edition& edition)
    : frames(edition.clock()) {
    services.instance(edition);
    services.instance(edition.clock());
    services.instance(frames);
    services.instance(frames.routines());
    services.instance(frames.tweens());
    services.instance(lifecycle);
    services.instance(stage);
    services.instance(input);
    services.instance(screen);
    services.instance(restartable);
    services.value(Random());
    services.value(DataFolder(folder));
    services.single<Preferences>();
    // The server is made first, so that it is destroyed last, after the last save was sent to it.
    services.function<ServerInUse>([&edition](Container& process) {
        const ServerSettings own{.folder = process.get<DataFolder>().path("server"),
                                 .isForDevelopers = edition.hasDevelopersServer(),
                                 .now = [&clock = edition.clock()] { return clock.utc(); }};
        return std::make_unique<ServerInUse>(process.get<Preferences>(), own);
    });
    services.get<ServerInUse>();
    services.single<Vault>();
    services.single<ProtectedPreferences>();
    services.single<Device>();
    services.single<ScreenSleep>();
    services.single<HttpClient>();
    installPlatform(services);
    services.single<DesktopBrowser>();
    services.get<DesktopBrowser>();
    services.without<DeviceNotifications>().single<DesktopNotifications>().as<DeviceNotifications>();
    edition.installProcess(services);
}

}
