#include "app/GameStartService.h"
#include "app/testing/Traveller.h"
#include "core/connectivity/ConnectionStatus.h"
#include "core/time/TimeSyncService.h"
#include "production/model/ProducerUpgradeService.h"
#include "progression/actionevents/ActionEventsService.h"
#include "state/ConfigService.h"
#include "state/features/BossTownDataRepository.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "world/kingdom/RegionTownsService.h"
#include "world/kingdom/TownNavigationHandler.h"

namespace Quillmere {
namespace {

struct GameTest : testing::Test, PlayedGame {};

TEST_F(GameTest, whatThePlayerBuildsIsThereAtTheNextStart) {
    start();
    keepPicture("start");
    const ProducerType first = town().GetProducerDatas().front()->ProducerTypeID;
    const auto priceOfLevel = [&](int level) {
        return view().get<ConfigService>().ProducerMoneyCost(*town().GetProducerDatas().front(), level - 1);
    };

    tapBuilding(first);
    keepPicture("plot");
    const double before = money();
    press("Build");
    EXPECT_TRUE(waitFor([&] { return levelOf(first) == 1; }));
    EXPECT_EQ(money(), before - priceOfLevel(1));

    view().get<SoftCurrencyService>().AddCurrency(town(), SoftCurrency::Money, 1000);
    press("Upgrade");
    EXPECT_TRUE(waitFor([&] { return levelOf(first) == 2; }));
    const double left = money();
    EXPECT_EQ(left, before + 1000 - priceOfLevel(1) - priceOfLevel(2));
    keepPicture("upgraded");

    game.reset();
    start();
    keepPicture("again");
    EXPECT_EQ(levelOf(first), 2);
    EXPECT_EQ(money(), left);
    EXPECT_EQ(view().get<GameStartService>().Starts(), 2);
}

TEST_F(GameTest, aGrownTownAtWorkIsDrawnWithFewModelsInEveryShapeOfTheWindow) {
    start();
    tapBuilding(ProducerType::FarmTutorial);
    for (ProducerData* producer : town().GetProducerDatas()) {
        town().SetCurrency(SoftCurrency::Money, 1e9);
        town().SetCurrency(SoftCurrency::Worker, 1e3);
        view().get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(*producer, 20);
        view().get<ProducerUpgradeService>().MultipleWorkerUpgradesForProducer(*producer, 5);
    }
    growTo(town(), 20);
    watch(3000);
    for (const auto& [name, size] :
         {std::pair("wide", QSize(1280, 720)), {"tall", {608, 1080}}, {"tablet", {1024, 768}}}) {
        game->window().resize(size);
        watch(1000);
        keepPicture(qPrintable(QString("grown-%1").arg(name)));
        EXPECT_LE(visibleModels(), 120);
    }
    EXPECT_GT(visibleModels(), 50);
}

TEST_F(GameTest, theBackKeyUndoesWhatWasOpenedInEveryShapeOfTheWindow) {
    start();
    for (const auto& [name, size] :
         {std::pair("tall", QSize(608, 1080)), {"tablet", {1024, 768}}, {"small", {360, 640}}}) {
        game->window().resize(size);
        watch(1000);
        keepPicture(name);
        press("gear");
        EXPECT_TRUE(waitFor([&] { return offers("Music"); }));
        keepPicture(qPrintable(QString("settings-%1").arg(name)));
        const auto isOn = [this](const char* word) { return find(screen(), word)->property("on").toBool(); };
        const bool music = isOn("Music"), sound = isOn("Sounds");
        press("Music");
        EXPECT_EQ(isOn("Music"), !music);
        EXPECT_EQ(isOn("Sounds"), sound);
        auto* connection = shown<ConnectionStatus>();
        connection->setProperty("serverReachable", false);
        goBack();
        EXPECT_TRUE(offers("Music")) << "nobody sees it under the mill that is mended";
        connection->setProperty("serverReachable", true);
        watch(500);
        goBack();
        EXPECT_TRUE(isGone("Music"));
    }
    goBack();
    EXPECT_TRUE(waitFor([&] { return offers("Stay"); }));
    keepPicture("exit");
    press("Stay");
    EXPECT_TRUE(game->isPlaying());
}

TEST_F(GameTest, theMenuLeadsToAchievementsAndTheirDiamonds) {
    start();
    const auto& currencies = view().get<SoftCurrencyService>();
    growTo(town(), 20);
    watch(3000);
    keepPicture("notification");
    EXPECT_TRUE(waitFor([&] { return find(screen(), "menu")->property("badge") != 0; })) << "an achievement waits";
    press("An offer for the town");
    EXPECT_TRUE(waitFor([&] { return offers("Buy for"); }));
    keepPicture("gift");
    goBack();
    goBack();
    EXPECT_TRUE(waitFor([&] { return !offers("Buy for"); }));
    for (const auto& [name, size] : {std::pair("tall", QSize(608, 1080)), {"wide", {1280, 720}}}) {
        game->window().resize(size);
        watch(1000);
        press("menu");
        ASSERT_TRUE(waitFor([&] { return offers("Achievements"); }));
        keepPicture(qPrintable(QString("menu-%1").arg(name)));
        press("Achievements");
        // The second round needs another achievement to claim, which this money completes.
        currencies.AddCurrency(town(), SoftCurrency::Money, name == std::string("wide") ? 1e6 : 0);
        const auto& diamonds = view().get<KingdomDataRepository>().Data().HardCurrencyStock;
        const double before = diamonds;
        press("Collect");
        EXPECT_TRUE(waitFor([&] { return diamonds > before; }));
        keepPicture(qPrintable(QString("achievements-%1").arg(name)));
        goBack();
        EXPECT_TRUE(isGone("Collect"));
    }
}

TEST_F(GameTest, managersHelpWhoHasATownHall) {
    start();
    town().TownHallUnlocked = true;
    view().get<SoftCurrencyService>().AddCurrency(town(), SoftCurrency::Money, 30'000);
    view().get<KingdomDataRepository>().Data().HardCurrencyStock = 500;
    press("Town Hall");
    ASSERT_TRUE(waitFor([&] { return offers("Build all"); }));
    keepPicture("town-hall");
    press("Build all");
    press("Hire for");
    ASSERT_TRUE(waitFor([&] { return offers("Build"); }));
    keepPicture("multi-build");
    press("Build");
    EXPECT_TRUE(waitFor([&] { return levelOf(ProducerType::MillTutorial) > 0; }));
    EXPECT_LT(money(), 10'000);
    watch(2000);
    keepPicture("managers");
}

TEST_F(GameTest, aBossTownIsPlayedToItsReset) {
    start();
    KingdomData& kingdom = view().get<KingdomDataRepository>().Data();
    TownData& lair = *kingdom.GetTownDataOfLocation("GrasSettingTownBoss");
    kingdom.TownBuildCurrencyAmount = 1e6;
    view().get<RegionTownsService>().StartBuildingTown(lair);
    view().get<RegionTownsService>().FinishBuildingTownWithDiamonds(lair);
    view().get<TownNavigationHandler>().NavigateToTown(lair);
    ASSERT_TRUE(waitFor([&] {
        Scene* open = game->scenes().find("TownView");
        return game->isPlaying() && open && &open->container().get<TownData>() == &lair;
    }));
    watch(2000);

    const auto& currencies = view().get<SoftCurrencyService>();
    currencies.AddCurrency(lair, SoftCurrency::Money, 1e5);
    tapBuilding(ProducerType::Well);
    BossTownData& run = view().get<BossTownDataRepository>().Data().GetBossTownData(BossTownType::GrasSettingBoss);
    press("Build");
    EXPECT_TRUE(waitFor([&] { return run.Active.get(); }));
    growTo(*kingdom.GetTownDataOfLocation("GrasSettingTown1"), 4); // opens the gate of the merchant's offers
    growTo(lair, 12);
    auto& events = view().get<ActionEventsService>();
    events.CreateEvent();
    events.CreateNotificationData();
    watch(3000);
    for (const auto& [name, size] :
         {std::pair("tall", QSize(608, 1080)), {"small", {360, 640}}, {"wide", {1280, 720}}}) {
        game->window().resize(size);
        watch(1000);
        keepPicture(qPrintable(QString("boss-%1").arg(name)));
        for (const char* notice : {"hourglass", "LevelUpPanel", "ActionEventPanel"})
            EXPECT_TRUE(find(screen(), notice)) << notice << " has no room in the " << name << " window";
    }
    events.ClearEvent();
    const double diamonds = kingdom.HardCurrencyStock;
    press("Rewards are waiting");
    const auto collect = waitForStill([&]() -> std::optional<QPointF> {
        const QQuickItem* button = findInReach("Collect");
        return button ? std::optional(centreOf(*button)) : std::nullopt;
    });
    ASSERT_TRUE(collect);
    EXPECT_EQ(run.RewardsToClaim, 2);
    game->window().removeEventFilter(&undisturbed);
    usesFinger = true;
    tap(*collect, 40, 0);
    tap(*collect, 40, 0);
    EXPECT_TRUE(waitFor([&] { return run.RewardsToClaim == 0; })) << "the next reward comes under the finger";
    usesFinger = false;
    keepPicture("boss-rewards");
    EXPECT_GT(kingdom.HardCurrencyStock, diamonds);
    goBack();

    run.TimeOfReset = TimeSyncService::Instance().Now();
    EXPECT_TRUE(waitFor([&] { return !run.Active; }));
    watch(500);
    keepPicture("boss-reset");
    EXPECT_EQ(levelOf(ProducerType::Well), 0);
    EXPECT_EQ(lair.Level, 0);
}

TEST_F(GameTest, endsWhateverIsOpen) {
    for (const int milliseconds : {0, 30, 150, 400}) {
        start();
        goBack();
        ASSERT_TRUE(waitFor([&] { return offers("Stay"); }));
        QQuickItem* stay = find(*game->window().contentItem(), "Stay");
        const QPointF place = stay->mapToScene(stay->boundingRect().center());
        point(QEvent::MouseButtonPress, place, Qt::LeftButton);
        rest(50);
        point(QEvent::MouseButtonRelease, place);
        rest(milliseconds);
        game.reset();
    }
}

/// The second and third town, founded on the map and played on.
struct FoundingTest : testing::Test, Traveller {
    FoundingTest() { isPupil = false; }

    TownBuildData& buildingOf(const char* id) { return *kingdom().GetTownDataOfLocation(id)->TownBuildData; }

    void openMap() {
        pursue({"map"}, [&] { return game->scenes().find("RegionView"); });
        watch(1000);
    }
};

TEST_F(FoundingTest, aKingdomGrowsByOneTownAndThenAnother) {
    start();
    // Levels bring building material.
    base().get<SoftCurrencyService>().AddCurrency(town(), SoftCurrency::Glory, 1e7);
    ASSERT_GE(kingdom().TownBuildCurrencyAmount, 20);
    watch(1000);
    keepPicture("founding-grown");
    openMap();
    keepPicture("founding-free");

    // The first founding needs no confirmation.
    const double material = kingdom().TownBuildCurrencyAmount;
    pursue({"RegionTown_GrasSettingTown2"}, [&] { return buildingOf("GrasSettingTown2").BuildingStarted.get(); });
    EXPECT_LT(kingdom().TownBuildCurrencyAmount, material);
    EXPECT_FALSE(buildingOf("GrasSettingTown2").ReadyToFinishBuild);
    watch(1000);
    keepPicture("founding-begun");

    buildingOf("GrasSettingTown2").TimeTownBuildingIsFinished = TimeSyncService::Instance().Now().addSeconds(3);
    ASSERT_TRUE(waitFor([&] { return buildingOf("GrasSettingTown2").ReadyToFinishBuild.get(); }));
    watch(500);
    keepPicture("founding-ready");
    press("check");
    ASSERT_TRUE(waitFor([&] { return buildingOf("GrasSettingTown2").Built.get(); }));
    watch(1000);
    keepPicture("founding-built");
    // The second town brings the daily presents, which show themselves.
    ASSERT_TRUE(waitFor([&] { return shown<DailyBonusCard>(); }));
    leave();

    pursue({"RegionTown_GrasSettingTown2"}, [&] { return game->scenes().find("TownView"); });
    watch(1000);
    ASSERT_EQ(town().LocationID, "GrasSettingTown2");
    keepPicture("founding-new-town");
    const ProducerType first = town().GetProducerDatas().front()->ProducerTypeID;
    tapBuilding(first);
    press("Build");
    EXPECT_TRUE(waitFor([&] { return levelOf(first) == 1; }));
    keepPicture("founding-first-building");

    openMap();
    kingdom().TownBuildCurrencyAmount = 200;
    pursue({"RegionTown_GrasSettingTown3"}, [&] { return offers("Build"); });
    keepPicture("founding-asked");
    press("Build");
    ASSERT_TRUE(waitFor([&] { return buildingOf("GrasSettingTown3").BuildingStarted.get(); }));
    watch(1000);

    kingdom().HardCurrencyStock = 1000;
    press("diamond");
    press("Finish now");
    EXPECT_TRUE(waitFor([&] { return buildingOf("GrasSettingTown3").Built.get(); }));
    EXPECT_LT(kingdom().HardCurrencyStock, 1000);
    watch(1000);
    keepPicture("founding-three-towns");
}

}
}
