#include "app/base/BaseInstaller.h"

#include "app/Edition.h"
#include "app/GameStartService.h"
#include "app/GameStatusHandler.h"
#include "app/MainMenuHandler.h"
#include "app/saving/ResumeService.h"
#include "app/saving/SaveSyncer.h"
#include "core/blocking/BlockingInstaller.h"
#include "core/templates/TemplateInstaller.h"
#include "events/bosstowns/BossTownInstaller.h"
#include "events/wonders/WonderInstaller.h"
#include "online/accountscreen/AccountInstaller.h"
#include "online/alias/SocialAliasInstaller.h"
#include "online/chat/ChatInstaller.h"
#include "online/configuration/ConfigVersionChecker.h"
#include "online/social/SocialInstaller.h"
#include "online/tracking/TrackingInstaller.h"
#include "production/chains/ChainInstaller.h"
#include "production/currencies/CurrencyInstaller.h"
#include "production/formatting/FormattingInstaller.h"
#include "production/model/ProductionInstaller.h"
#include "production/views/ProducerViewInstaller.h"
#include "production/workers/ManagerInstaller.h"
#include "progression/achievements/AchievementInstaller.h"
#include "progression/actionevents/ActionEventsInstaller.h"
#include "progression/conditions/ConditionInstaller.h"
#include "progression/notifications/ReminderInstaller.h"
#include "progression/tutorial/TutorialInstaller.h"
#include "progression/vip/VIPInstaller.h"
#include "rewards/adverts/AdvertInstaller.h"
#include "rewards/blueprints/BluePrintInstaller.h"
#include "rewards/bonuses/BonusInstaller.h"
#include "rewards/coupons/CouponInstaller.h"
#include "rewards/dailybonus/DailyBonusInstaller.h"
#include "rewards/eventfuldays/EventfulDaysInstaller.h"
#include "rewards/granting/RewardInstaller.h"
#include "rewards/inventory/InventoryInstaller.h"
#include "rewards/levelup/LevelUpInstaller.h"
#include "rewards/offers/OfferInstaller.h"
#include "rewards/offline/OfflineInstaller.h"
#include "rewards/retrain/RetrainInstaller.h"
#include "rewards/shop/ShopInstaller.h"
#include "rewards/timewarps/TimeWarpInstaller.h"
#include "server/ServerInUse.h"
#include "state/RecordInstaller.h"
#include "ui/InterfaceInstaller.h"
#include "ui/news/NewsInstaller.h"
#include "ui/promotion/PromotionInstaller.h"
#include "ui/scenes/SceneInstaller.h"
#include "ui/views/ViewPresenter.h"
#include "ui/web/WebInstaller.h"
#include "world/camera/CameraInstaller.h"
#include "world/kingdom/KingdomInstaller.h"
#include "world/selection/SelectionInstaller.h"
#include "world/tokens/TownTokenInstaller.h"
#include "world/towns/TownInstaller.h"

namespace Quillmere {

namespace {

ViewLooks viewLooks() {
    return {{
        {ViewKind::ShopScreen, "ShopScreen.qml"},
        {ViewKind::AccountScreen, "AccountScreen.qml"},
        {ViewKind::SettingsScreen, "SettingsScreen.qml"},
        {ViewKind::AchievementsScreen, "AchievementsScreen.qml"},
        {ViewKind::BluePrintsScreen, "BluePrintsScreen.qml"},
        {ViewKind::WonderView, "WonderScreen.qml"},
        {ViewKind::WonderTab, "WonderSiteTab.qml"},
        {ViewKind::RankingTab, "WonderRankingTab.qml"},
        {ViewKind::ChatTab, "WonderChatTab.qml"},
        {ViewKind::DailyBonusCardsScreen, "DailyBonusCardsScreen.qml"},
    }};
}

}

void installGame(Container& game) {
    installTemplates(game);
    installBlocking(game);
    installConditions(game);
    installFormatting(game);
    installCurrencies(game);
    installChains(game);
    installProduction(game);
    installProducerViews(game);
    installManagers(game);
    installTowns(game);
    installKingdom(game);
    installCameras(game);
    installSelection(game);
    installTownTokens(game);
    installScenes(game);
    installInterface(game);
    installAlias(game);
    installBonuses(game);
    installOfflineEarnings(game);
    installLevelUpBonus(game);
    installRewards(game);
    installInventory(game);
    installBluePrints(game);
    installTimeWarps(game);
    installRetraining(game);
    installShop(game);
    installOffers(game);
    installAdverts(game);
    installDailyBonus(game);
    installEventfulDays(game);
    installVIP(game);
    installAchievements(game);
    installActionEvents(game);
    installTutorial(game);
    installBossTowns(game);
    game.value(viewLooks());
    game.single<MainMenuHandler>();
}

void BaseInstaller::installBindings(Container& game) {
    installRecords(game);
    installGame(game);
    installCoupons(game, game.get<ServerInUse>().url());
    installWeb(game, game.get<ServerInUse>().url());
    installNews(game);
    installPromotion(game);
    installWonders(game);
    installAccountScreen(game);
    installSocial(game);
    installTracking(game);
    installReminders(game);
    installChat(game);
    game.single<GameStartService>().eager();
    game.single<GameStatusHandler>().eager();
    game.single<ConfigVersionChecker>();
    game.single<SaveSyncer>();
    game.single<ResumeService>().eager();
    game.get<Edition>().installBase(game);
}

}
