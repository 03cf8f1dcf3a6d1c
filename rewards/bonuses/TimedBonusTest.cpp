/*
 * Checks the timed bonuses and the offline earnings against a simulated world whose clock moves
 * only when a test advances it. The bonus tests grant, let time pass and read the value again. The
 * offline tests share a fixture with fixed production rates, so that the expected sums can be
 * worked out by hand.
 */
#include "app/testing/TestWorld.h"
#include "production/model/ProductionBonusService.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "rewards/eventfuldays/EventfulDaysService.h"
#include "rewards/offline/OfflineTimeService.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(ProductionBonusService, CanBeUsedAFewTimesADay) {
    TestWorld world;
    // The fraction is dropped: 2.9 allows two uses, so the third grant below has no effect.
    world.config.production.bonusUsePerDay = 2.9f;
    world.begin();
    auto& bonus = world.get<ProductionBonusService>();
    EXPECT_EQ(bonus.BonusValue(), 1);
    int grants = 0;
    const auto subscription = bonus.OnBonusTimeExtended.subscribe([&](auto&&...) { ++grants; });
    for (int i = 0; i < 3; ++i)
        bonus.GrantBonus();
    EXPECT_EQ(grants, 2);
    EXPECT_EQ(bonus.BonusValue(), 2);
    // Each grant adds 14400 seconds, and the second extends the first.
    EXPECT_EQ(bonus.BonusDuration(), 2 * 14400);
    // A full day outlasts the 28800 seconds granted and also restores the daily uses.
    world.frame(24 * 3600);
    EXPECT_EQ(bonus.BonusDuration(), 0);
    EXPECT_EQ(bonus.BonusValue(), 1);
    EXPECT_EQ(bonus.RemainingUses(), 2);
    bonus.GrantBonus();
    EXPECT_EQ(bonus.BonusDuration(), 14400);
    EXPECT_EQ(bonus.RemainingUses(), 1);
}

TEST(TimedBonusService, RunsForTheGrantedTime) {
    TestWorld world;
    world.begin();
    auto& days = world.get<EventfulDaysService>();
    EXPECT_EQ(days.BonusValue(), QVector2D());
    days.GrantBonus();
    EXPECT_EQ(days.BonusValue(), QVector2D(2, 5));
    // After 120 seconds the bonus has run out.
    world.frame(120);
    EXPECT_FALSE(days.IsBonusActive());

    auto& premium = world.get<PremiumTimeService>();
    premium.GrantBonus(10);
    premium.GrantBonus(5);
    EXPECT_TRUE(premium.BonusValue());
    // Grants of different lengths add up: 10 + 5.
    EXPECT_EQ(premium.BonusDuration(), 15);
}

struct OfflineTimeServiceTest : testing::Test {
    OfflineTimeServiceTest() {
        world.begin();
        town = &world.town();
        town->MoneyProductionPerSecond = 10;
        town->GloryProductionPerSecond = 1;
    }
    // Books a span that ends at the world's present time. With closed set, the amounts count half.
    void addEarnings(double seconds, bool closed) {
        const DateTime now = world.time.Now();
        world.get<OfflineTimeService>().AddEarnings(*town, now.addSeconds(-seconds), now, closed);
    }
    double money() { return town->OfflineTimeEarnings->Money; }

    TestWorld world;
    TownData* town;
};

TEST_F(OfflineTimeServiceTest, AddsWhatTheTownMadeMeanwhile) {
    addEarnings(7200, true);
    // 7200 seconds at 10 per second make 72000, halved to 36000.
    EXPECT_EQ(money(), 36000);
    addEarnings(10, false);
    // Ten more seconds count in full and add 100. Glory follows the same way: 3600 + 10 = 3610.
    EXPECT_EQ(money(), 36100);
    EXPECT_EQ(town->OfflineTimeEarnings->Glory, 3610);
    EXPECT_EQ(town->OfflineTimeEarnings->Seconds, 7210);
}

TEST_F(OfflineTimeServiceTest, PaysOnce) {
    auto& service = world.get<OfflineTimeService>();
    town->GloryProductionPerSecond = 0;
    addEarnings(60, false);
    // Sixty seconds are not enough for the popup; the next second tips it.
    EXPECT_FALSE(service.ShouldShowPopup(*town->OfflineTimeEarnings));
    addEarnings(1, false);
    EXPECT_TRUE(service.ShouldShowPopup(*town->OfflineTimeEarnings));
    service.GrantEarningsWithAdBonus(*town);
    service.GrantEarnings(*town);
    // 61 seconds at 10 make 610, doubled by the ad bonus to 1220, on top of the 50 the town
    // already has. The second grant finds nothing left, so the total stays at 1220.
    EXPECT_EQ(town->GetCurrency(SoftCurrency::Money), 50 + 1220);
    EXPECT_EQ(town->TotalEarnedCurrencies[SoftCurrency::Money], 1220);
    EXPECT_EQ(town->OfflineTimeEarnings->Seconds, 0);
}

}
}
