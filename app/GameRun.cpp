#include "app/GameRun.h"

#include "app/Edition.h"
#include "app/start/BaseLoader.h"
#include "app/start/Entrance.h"
#include "app/start/SaveRecovery.h"
#include "app/start/StartDocument.h"
#include "core/configuration/ConfigRepository.h"
#include "core/configuration/TallowbyConfig.h"
#include "core/connectivity/Connection.h"
#include "core/kinds/GeneralSceneName.h"
#include "core/kinds/TownContentSceneName.h"
#include "core/messages/MessagingService.h"
#include "core/modules/ModuleManager.h"
#include "core/restart/RestartService.h"
#include "core/templates/WorldTemplates.h"
#include "core/time/TimeSyncService.h"
#include "engine/data/EnumNames.h"
#include "engine/device/Device.h"
#include "engine/device/NetworkState.h"
#include "online/BackendInstaller.h"
#include "online/account/AccountServer.h"
#include "online/configuration/ConfigLoadService.h"
#include "online/configuration/ConfigLoader.h"
#include "online/configuration/TallowbyBackend.h"
#include "online/signin/SocialSignInInstaller.h"
#include "online/tracking/AttributionTracker.h"
#include "rewards/adverts/AdvertInstaller.h"
#include "rewards/shop/ShopInstaller.h"
#include "server/ServerInUse.h"
#include "state/ConfigService.h"
#include "state/saving/LocalDataRepository.h"
#include "ui/pictures/LoadedWebImagesData.h"
#include "ui/popups/PopupHandler.h"
#include "ui/scenes/LoadingSceneData.h"
#include "ui/screen/ScreenInstaller.h"
#include "ui/texts/TranslationModule.h"

namespace Quillmere {

namespace {

/// Binds the online services, which the start uses first and then the running game.
void installOnline(Container& backend) {
    const ServerInUse& server = backend.get<ServerInUse>();
    backend.value(AccountServer{server.isOwn() ? QString() : server.url()});
    // The game's own server works without a network.
    backend.value(NetworkState(!server.isOwn()));
    installBackend(backend);
    installSignIn(backend);
    backend.single<AttributionTracker>().eager();
    backend.single<TimeSyncService>().tick(&TimeSyncService::Tick);
    // A short interval, so that the player does not have to wait for the first check of the connection.
    backend.value(Connection::Settings{.checkInterval = 0.05});
    backend.single<Connection>().initialise(&Connection::Initialize);
    backend.single<LocalDataRepository>();
    backend.single<SaveRecovery>();
    backend.single<StartDocument>();
    backend.single<Entrance>();
    backend.single<BaseLoader>();
}

void installConfiguration(Container& backend) {
    backend.value(WorldTemplates::read());
    // The address is queried only when it is needed, so that the server can start in the meantime.
    backend.function<TallowbyBackend::Settings>([](Container& container) {
        return std::make_unique<TallowbyBackend::Settings>(container.get<ServerInUse>().url());
    });
    backend.function<TranslationModule::Settings>([](Container& container) {
        return std::make_unique<TranslationModule::Settings>(container.get<ServerInUse>().url());
    });
    backend.single<TallowbyBackend>();
    backend.single<ConfigRepository>();
    backend.value(Version::FromApplication());
    backend.single<ConfigLoadService>();
    backend.single<ConfigLoader>();
    backend.function<ConfigService>([](Container& container) {
        return std::make_unique<ConfigService>([&container] { return container.get<ConfigRepository>().Load(); });
    });
    backend.single<TranslationModule>().initialise(&TranslationModule::Initialize);
}

}

void installApplication(Container& application) {
    application.single<MessagingService>();
    application.single<AsyncProcessor>().eager();
    application.single<RestartService>();
    application.single<ModuleManager>();
    application.single<PopupHandler>();
    installScreen(application);
    application.value(TallowbyConfig::read());
    installStore(application);
    installAdNetwork(application);
    application.single<LoadedWebImagesData>();
}

GameRun::GameRun(Container& process)
    : _frames(process.get<Frames>()), _application(&process), _scenes(process.get<Stage>(), _backend) {
    _application.instance(_scenes);
    installApplication(_application);
    _application.function<Localizer>(
        [](Container& container) { return std::make_unique<Localizer>(container.get<Device>().language); });
    installOnline(_backend);
    installConfiguration(_backend);
    process.get<Edition>().installRun(_application, _backend);

    _scenes.define("Splash", "SplashScene.qml");
    _scenes.define("Init", "InitScene.qml");
    _scenes.define("Base", "BaseScene.qml");
    _scenes.define("TownView", "TownViewScene.qml");
    for (const TownContentSceneName layout : enumValues<TownContentSceneName>())
        _scenes.define(enumName(layout), "TownContentScene.qml", {{"layout", enumName(layout)}}, "TownView");
    _scenes.define("RegionView", "RegionViewScene.qml");
    _scenes.define("MainRegion", "MainRegionScene.qml", {}, "RegionView");

    _frames.add(_application);
    _frames.add(_backend);
    _title = &_application.get<Stage>().make("TitleLook.qml", _application, {});
    _frames.inputNeeded.add(this, &GameRun::leaveTitle);
    _scenes.load("Splash");
}

GameRun::~GameRun() {
    if (_title) _frames.destroy(_title.get());
    _scenes.unloadAll();
    for (Container* container : {&_backend, &_application}) {
        _frames.remove(*container);
        container->dispose();
    }
}

bool GameRun::hasView() const {
    Scene* view = _scenes.find(enumName(GeneralSceneName::TownView));
    if (!view) view = _scenes.find(enumName(GeneralSceneName::RegionView));
    return view && !view->container().get<LoadingSceneData>().ChangingScene;
}

void GameRun::leaveTitle() {
    if (!_title || !hasView()) return;
    _title->setProperty("shown", false);
    const double secondsToFade = 1;
    _frames.destroy(_title.get(), secondsToFade);
    _title = {};
}

}
