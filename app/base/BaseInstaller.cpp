#include "app/base/BaseInstaller.h"

#include "app/GameStartService.h"
#include "app/GameStatusHandler.h"
#include "app/MainMenuHandler.h"
#include "core/blocking/BlockableService.h"
#include "core/templates/TemplateRepositories.h"
#include "core/templates/WorldTemplates.h"
#include "events/bosstowns/BossTownInstaller.h"
#include "online/configuration/ConfigVersionChecker.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/formatting/TimeFormattingService.h"
#include "production/model/ProductionInstaller.h"
#include "production/workers/ManagerInstaller.h"
#include "progression/achievements/AchievementInstaller.h"
#include "progression/conditions/ConditionInstaller.h"
#include "progression/notifications/NotificationHandler.h"
#include "progression/notifications/NotificationsData.h"
#include "progression/tutorial/TutorialInstaller.h"
#include "rewards/bonuses/BonusInstaller.h"
#include "rewards/RewardInstaller.h"
#include "rewards/inventory/InventoryInstaller.h"
#include "state/KingdomDataRepository.h"
#include "state/RecordInstaller.h"
#include "ui/back/BackActionService.h"
#include "ui/back/KeyInputHandler.h"
#include "ui/popups/ApplicationService.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/scenes/SceneLoadingService.h"
#include "ui/screen/ScreenInstaller.h"
#include "ui/views/NavigationService.h"
#include "ui/views/ViewPresenter.h"
#include "ui/views/ViewService.h"
#include "world/camera/CameraInstaller.h"
#include "world/selection/SelectionInstaller.h"
#include "world/tokens/TownTokenInstaller.h"
#include "world/towns/TownHudInstaller.h"
#include "world/towns/TownInstaller.h"

namespace Quillmere {

namespace {

void installTemplates(Container& game) {
    auto& world = game.get<WorldTemplates>();
    game.instance(world.regions);
    game.instance(world.towns);
    game.instance(world.producers);
    game.instance(world.products);
    game.instance(world.bossTowns);
    game.instance(world.inventoryItems);
    game.instance(world.dailyBonusCard);
    game.instance(world.tutorials);
    game.single<RegionTemplateRepository>();
    game.single<TownTemplateRepository>();
    game.single<ProducerTemplateRepository>();
    game.single<TutorialTemplateRepository>();
}

void installScenes(Container& game) {
    game.single<LoadingSceneData>();
    game.function<LoadedScenesData>([](Container& container) -> LoadedScenesData& {
        return *container.get<KingdomDataRepository>().Data().LoadedScenesData;
    });
    game.single<SceneLoadingService>();
}

void installInterface(Container& game) {
    installScreen(game);
    game.single<KeyInputHandler>().tick(&KeyInputHandler::Tick);
    game.value(BlockableService::Settings());
    game.single<BlockableService>();
    game.value(BackActionService::Settings{.BackActionKeyCodes = {Qt::Key_Escape, Qt::Key_Back}});
    game.single<BackActionService>();
    game.single<PopupCreationService>();
    game.single<NotificationsData>();
    game.single<ApplicationService>().eager();

    game.value(ViewLooks{{{ViewKind::SettingsScreen, "ui/settings/SettingsScreen.qml"},
                          {ViewKind::AchievementsScreen, "progression/achievements/AchievementsScreen.qml"},
                          {ViewKind::DailyBonusCardsScreen, "rewards/dailybonus/DailyBonusCardsScreen.qml"}}});
    game.single<ViewService>();
    game.single<NavigationService>();

    game.single<CurrencyFormattingService>();
    game.single<TimeFormattingService>();
}

}

void BaseInstaller::install(Container& game) {
    installTemplates(game);
    installRecords(game);
    installConditions(game);
    installProduction(game);
    installManagers(game);
    installTowns(game);
    installBonuses(game);
    installBossTowns(game);
    installInventory(game);
    installRewards(game);
    installAchievements(game);
    installCameras(game);
    installSelection(game);
    installScenes(game);
    installInterface(game);
    installHud(game);
    installTownTokens(game);
    installTutorial(game);
    game.single<MainMenuHandler>();
    game.single<NotificationHandler>().eager();
    game.single<GameStartService>().eager();
    game.single<GameStatusHandler>().eager();
    game.single<ConfigVersionChecker>().eager();
}

}
