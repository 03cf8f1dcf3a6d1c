/*
 * Checks that an absence is paid once, to built towns, whichever way the clock moves.
 */
#include "rewards/offline/OfflineTimeHandler.h"

#include "app/testing/TestWorld.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(OfflineTimeHandlerTest, paysEveryBuiltTownOnceForEachAbsence) {
    TestWorld world;
    world.begin();
    world.frames.run(0);
    TownData& town = world.town();
    town.MoneyProductionPerSecond = world.town("Town2").MoneyProductionPerSecond = 10;
    const auto& handler = world.get<OfflineTimeHandler>();
    const DateTime now = world.time.Now();
    world.kingdom.Data().DateSinceLastSave = now.addSeconds(-3600);
    // The second pass finds the date already moved to `now` and adds nothing.
    for (int again = 0; again < 2; ++again) {
        handler.PayAbsence(now);
        EXPECT_EQ(town.OfflineTimeEarnings->Money, 3600 * 10 * 0.5);
    }
    // The negative span counts as zero, but the saved date does go back an hour. The next call
    // therefore pays 100 seconds: 100 * 10 * 0.5 = 500.
    handler.PayAbsence(now.addSeconds(-3600));
    EXPECT_EQ(town.OfflineTimeEarnings->Money, 18000) << "a clock that was set back takes nothing";
    handler.PayAbsence(now.addSeconds(-3500));
    EXPECT_EQ(town.OfflineTimeEarnings->Money, 18500);
    EXPECT_EQ(world.town("Town2").OfflineTimeEarnings->Money, 0) << "it is not built";
}

}
}
