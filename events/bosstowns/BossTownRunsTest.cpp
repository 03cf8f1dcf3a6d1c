/*
 * Plays the runs of a boss town in a simulated game. An upgrade starts a run, the clock moves on
 * until the record is ready, and then a BossTownReseter or the service itself resets the town.
 * Rewards, added time and trade bonuses are compared before and after. The tests each build their
 * own TestBossTown and share nothing but the length of a day.
 */
#include "app/testing/TestBossTown.h"
#include "engine/testing/CapturedLog.h"
#include "events/bosstowns/BossTownReseter.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

constexpr double Day = 86400;

TEST(BossTownRunsTest, aRunLastsFromTheFirstUpgradeToItsResetAcrossARestart) {
    TestBossTown game;
    EXPECT_FALSE(game.record().Active);
    EXPECT_EQ(game.record().TimeForNextSessionInSeconds, 3 * Day);

    game.lair().SetCurrency(SoftCurrency::Money, 1e6);
    game.get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(game.farm(), 1);
    EXPECT_TRUE(game.record().Active);
    EXPECT_NEAR(game.secondsLeft(), 3 * Day, 1);
    game.frame(Day);
    game.lair().GetProducerDataOfLocation(ProducerType::Mill)->OutputLevel = 1;
    EXPECT_NEAR(game.secondsLeft(), 2 * Day, 1) << "only the first upgrade begins a run";

    // The rewards here are those of levels 5 and 10 and the region of level 8. The repeating
    // reward starts at level 12, so at 11 it does not count yet.
    game.lair().Level = 11;
    EXPECT_EQ(game.record().RewardsToClaim, 3) << "two levels and the next region";
    const double diamonds = game.diamonds();
    game.service().ClaimBossTownReward(game.record(), 5);
    EXPECT_EQ(game.diamonds(), diamonds + 20);
    EXPECT_EQ(game.record().RewardsToClaim, 2);

    // A second game is built from the save at the same clock time, which shows that the end of the
    // run, the level and the claims are stored and not just held in memory.
    TestBossTown next(game.save(), game.clock.now);
    EXPECT_TRUE(next.record().Active);
    EXPECT_NEAR(next.secondsLeft(), 2 * Day, 1);
    EXPECT_EQ(next.record().CurrentBossTownLevel, 11);
    EXPECT_EQ(next.record().RewardsToClaim, 2);
    EXPECT_THROW(next.service().ClaimBossTownReward(next.record(), 5), std::invalid_argument);
    EXPECT_FALSE(next.record().NextSettingUnlocked);

    // Two days were left, so the added one makes three. The first jump leaves half a day, and the
    // second goes 0.1 days past the end.
    next.service().AddBossTownTime(next.record(), Day);
    next.frame(2.5 * Day);
    EXPECT_FALSE(next.record().ReadyForReset);
    next.frame(0.6 * Day);
    EXPECT_TRUE(next.record().ReadyForReset);
    EXPECT_EQ(next.farm().OutputLevel, 1) << "nobody is there to see the reset";

    auto& reseter = next.add<BossTownReseter>("BossTownReseter {}");
    next.run(0.9);
    EXPECT_EQ(next.farm().OutputLevel, 1) << "first it is shown";
    next.run(0.3);
    EXPECT_FALSE(next.record().Active);
    EXPECT_EQ(next.farm().OutputLevel, 0);
    EXPECT_EQ(next.lair().Level, 0);
    EXPECT_THAT(next.record().RewardClaimedOfLevel(), IsEmpty());
    EXPECT_EQ(next.record().TimeForNextSessionInSeconds, 3 * Day);
    // The highest level outlives the reset, while the level, the claims and the added day do not.
    // The won region is derived from it.
    EXPECT_EQ(next.record().HighestLevelReached, 11);
    EXPECT_FALSE(next.record().NextSettingUnlocked) << "its lesson would begin over the page about the reset";

    // A game loaded from the save while the page about the reset is still open has the region
    // unlocked, so quitting there loses nothing.
    TestBossTown interrupted(next.save(), next.clock.now);
    EXPECT_TRUE(interrupted.record().NextSettingUnlocked);
    reseter.leave();
    EXPECT_TRUE(next.record().NextSettingUnlocked) << "it was won, though nobody collected it";
    EXPECT_EQ(next.record().RewardsToClaim, 0);
}

TEST(BossTownRunsTest, aResetBeforeTheLevelOfTheRegionLeavesItClosed) {
    TestBossTown game;
    game.lair().Level = 7;
    game.add<BossTownReseter>("BossTownReseter {}").leave();
    EXPECT_FALSE(game.record().NextSettingUnlocked);
    game.lair().CameraSaveData->Position = {20, 0, 0};
    game.service().ResetBossTown(game.lair());
    EXPECT_TRUE(game.lair().CameraSaveData->Position.isNull()) << "the next visit is like the first";
}

TEST(BossTownRunsTest, theNeighboursLoseWhatTheTownTradesWithThem) {
    TestBossTown game;
    game.lair().Level = 10;
    EXPECT_EQ(game.service().NeighboursLoss(game.record()), 0) << "it is not built";
    game.lair().TownBuildData->Built = true;
    const auto income = [&] { return game.town().TradeBonusFromOtherTowns + 1; };
    const double before = income();
    const double loss = game.service().NeighboursLoss(game.record());
    game.service().ResetBossTown(game.lair());
    // The loss is a share of the neighbour's whole income factor, which is 1 plus its bonus, and
    // not a share of the bonus alone.
    EXPECT_NEAR(income(), before * (1 - loss), 1e-6);
    EXPECT_GT(loss, 0.3);
}

TEST(BossTownRunsTest, aResetThatHasBegunEndsWithItsView) {
    TestBossTown game;
    game.farm().OutputLevel = 1;
    game.frame(4 * Day);
    auto& reseter = game.add<BossTownReseter>("BossTownReseter {}");
    // After 0.1 seconds the reset has begun but not happened. Tearing down the view must complete
    // it, or the town would stay in a run that is over.
    game.run(0.1);
    EXPECT_TRUE(game.record().Active);
    Component::tearDownBelow(*reseter.object());
    EXPECT_FALSE(game.record().Active);
}

TEST(BossTownRunsTest, moreTimeRevivesARunWhoseResetHasNotBegun) {
    TestBossTown game;
    game.service().AddBossTownTime(game.record(), Day);
    game.farm().OutputLevel = 1;
    EXPECT_NEAR(game.secondsLeft(), 4 * Day, 1);
    game.frame(5 * Day);
    EXPECT_TRUE(game.record().ReadyForReset);
    game.service().AddBossTownTime(game.record(), 2 * Day);
    game.frame(0.1);
    EXPECT_FALSE(game.record().ReadyForReset);
}

TEST(BossTownRunsTest, theRepeatingRewardMovesOnWithEveryClaim) {
    TestBossTown game;
    game.lair().Level = 20;
    const double diamonds = game.diamonds();
    // The next level is the claimed one plus a step of 2, and each claim brings one diamond. After
    // 16 the next is 18, so level 20 leaves two repeating rewards open.
    for (int level : {12, 14, 16}) {
        EXPECT_EQ(game.record().CurrentInfinitRewardLevelCondition, level);
        game.service().ClaimInfiniteBossTownReward(game.record(), level);
    }
    EXPECT_EQ(game.diamonds(), diamonds + 3);
    EXPECT_EQ(game.record().RewardsToClaim, 5) << "levels 5 and 10, the region, and 18 and 20";
    game.service().ResetBossTown(game.lair());
    EXPECT_EQ(game.record().CurrentInfinitRewardLevelCondition, 12);
}

TEST(BossTownRunsTest, extraTimeGoesToTheOpenTownIfItIsABossTown) {
    TestBossTown game;
    // Returns the log lines of a single call, so an empty list means that the time was accepted.
    const auto addTo = [&](TownData* town) {
        game.kingdom.Data().LoadedScenesData->CurrentTown = town;
        const CapturedLog log;
        game.service().AddBossTownTimeToCurrentTown(5400);
        return log.lines;
    };
    EXPECT_THAT(addTo(nullptr), ElementsAre("error: There is no current town. Can't add additional boss town days."));
    EXPECT_THAT(addTo(&game.town()), ElementsAre("error: The town with localtion ID Town1 is no boss town."));
    EXPECT_EQ(game.record().TimeForNextSessionInSeconds, 3 * Day);
    EXPECT_THAT(addTo(&game.lair()), IsEmpty());
    EXPECT_EQ(game.record().TimeForNextSessionInSeconds, 3 * Day + 5400);
}

}
}
