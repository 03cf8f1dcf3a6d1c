/*
 * Drives the cheats through key events, direct calls and buttons, and checks what they do to
 * money, towns and boss towns. The first fixture builds a small world whose input follows a
 * window. Its `play` has to run before a key or cheat is used, since it installs the cheats,
 * starts the world and makes a town current. The second fixture plays the whole game and finds the
 * buttons by their text.
 */
#include "devtools/cheats/Cheats.h"

#include "app/testing/PlayedGame.h"
#include "app/testing/TestWorld.h"
#include "core/blocking/BlockableService.h"
#include "devtools/DevEdition.h"
#include "devtools/cheats/CheatService.h"
#include "rewards/inventory/InventoryService.h"

#include <QQuickWindow>

namespace Quillmere {
namespace {

struct CheatsTest : testing::Test, TestWorld {
    void play(bool cheatsEnabled = true) {
        services.value(CheatSettings{.CheatsEnabled = cheatsEnabled});
        installCheats(services);
        input.follow(window);
        begin();
        place().CurrentRegion = town().DataParent;
        place().CurrentTown = &town();
        frame(0);
    }
    // The press is sent once and the frames follow with the key still down, so `afterEach` sees
    // the state while it is held. One more frame runs after the release, without `afterEach`.
    void hold(
        int key, int frameCount, const std::function<void()>& afterEach = [] {}) {
        QKeyEvent down(QEvent::KeyPress, key, Qt::NoModifier), up(QEvent::KeyRelease, key, Qt::NoModifier);
        QCoreApplication::sendEvent(&window, &down);
        for (int count = 0; count < frameCount; ++count)
            frame(0), afterEach();
        QCoreApplication::sendEvent(&window, &up);
        frame(0);
    }
    LoadedScenesData& place() { return *kingdom.Data().LoadedScenesData; }
    CheatService& cheats() { return get<CheatService>(); }
    double money() { return town().GetCurrency(SoftCurrency::Money); }

    QWindow window;
};

TEST_F(CheatsTest, aHeldKeyActsOnEveryFrame) {
    play();
    hold(Qt::Key_R, 1);
    hold(Qt::Key_1, 60);
    EXPECT_EQ(money(), 60'000'000);
    hold(Qt::Key_R, 1);
    hold(Qt::Key_3, 1);
    // This is 1e12 as the nearest float, where neighbours are 65'536 apart. An exact 1e12 would
    // fail here.
    EXPECT_EQ(money(), 999'999'995'904);
    hold(Qt::Key_I, 2);
    EXPECT_EQ(get<InventoryService>().GetDataOf(InventoryItemType::RetrainWorkers).Amount, 2);
}

TEST_F(CheatsTest, unblockingActsOncePerPress) {
    play();
    hold(Qt::Key_X, 1);
    auto& blockables = get<BlockableService>();
    int unblocked = 0;
    // Blocking the button again after each frame makes a repeated action visible: if U acted on
    // all five frames, the count would be 5.
    hold(Qt::Key_U, 5, [&] {
        unblocked += !blockables.IsBlockableIDBlocked("Button");
        blockables.SetBlockable("Button", true);
    });
    EXPECT_EQ(unblocked, 1);
}

TEST_F(CheatsTest, keysDoNothingWithoutTheSwitch) {
    play(false);
    const double before = money();
    hold(Qt::Key_1, 3);
    EXPECT_EQ(money(), before);
}

TEST_F(CheatsTest, onTheMapOnlyWhatNeedsNoTownIsGiven) {
    play();
    place().CurrentTown = nullptr;
    const double before = money(), diamonds = kingdom.Data().HardCurrencyStock;
    const double material = kingdom.Data().TownBuildCurrencyAmount;
    // The warp covers 3600 seconds at 2 per second, which gives the 7200 expected below. The
    // region stays current, while the three calls before the warp have no town to act on.
    town().MoneyProductionPerSecond = 2;
    for (const int key : {Qt::Key_9, Qt::Key_W, Qt::Key_D, Qt::Key_B})
        hold(key, 1);
    cheats().AddLevelToCurrentTown();
    cheats().AddLevelToSelectedProducer(10);
    cheats().ResetBossTownTimerOfCurrentTown();
    cheats().TimeWarpRegionFor(3600);
    EXPECT_EQ(money(), before + 7200);
    EXPECT_EQ(kingdom.Data().HardCurrencyStock, diamonds + 1000);
    EXPECT_EQ(kingdom.Data().TownBuildCurrencyAmount, material + 10);
}

TEST_F(CheatsTest, aTownRisesByOneLevel) {
    play();
    const int level = town().Level;
    cheats().AddLevelToCurrentTown();
    EXPECT_EQ(town().Level, level + 1);
}

TEST_F(CheatsTest, bossTownsAreEndedAndUnlockedOneAfterTheOther) {
    // Both boss towns have to be known before `play` starts the world.
    templates.towns.Templates["Town1"].BossTownType = BossTownType::GrasSettingBoss;
    config.bossTownConfigs.bossTowns[BossTownType::TropicsSettingBoss];
    play();
    BossTownData& first = bossTowns.Data().GetBossTownData(BossTownType::GrasSettingBoss);
    BossTownData& second = bossTowns.Data().GetBossTownData(BossTownType::TropicsSettingBoss);
    cheats().ResetBossTownTimerOfCurrentTown();
    EXPECT_EQ(first.TimeOfReset.get(), time.Now());
    cheats().UnlockNextSetting();
    EXPECT_TRUE(first.NextSettingUnlocked && !second.NextSettingUnlocked);
    cheats().UnlockNextSetting();
    EXPECT_TRUE(second.NextSettingUnlocked);
    first.SetRewardClaimedOfLevel(5);
    // One reset takes back the unlocking as well as the claimed reward. The check fails if either
    // is left.
    cheats().ResetBossTownRewards();
    EXPECT_FALSE(first.NextSettingUnlocked || first.IsRewardOfLevelClaimed(5));
}

struct CheatsPlayedTest : testing::Test, PlayedGame {
    CheatsPlayedTest() { edition = &developers; }
    // Members are destroyed before base classes, so without the reset the game would outlive
    // `developers`, to which `edition` points.
    ~CheatsPlayedTest() override { game.reset(); }

    DevEdition developers;
};

TEST_F(CheatsPlayedTest, thePanelFollowsTheSideMenu) {
    start();
    press("search");
    press("Cheats");
    press("Money 1e15");
    EXPECT_TRUE(waitFor([&] { return money() > 9e14; }));
    goBack();
    goBack();
    EXPECT_TRUE(isGone("Money 1e21"));

    // Here the data alone opens the menu, without a press on "search". The 1e15 from before is far
    // below 9e20, so the second wait can end only through the new button.
    base().get<KingdomDataRepository>().Data().SideMenuOpen = true;
    press("Money 1e21");
    EXPECT_TRUE(waitFor([&] { return money() > 9e20; }));
    keepPicture("cheats");
    base().get<KingdomDataRepository>().Data().SideMenuOpen = false;
    EXPECT_TRUE(waitFor([&] { return !offers("Money 1e21"); }));
}

}
}
