#include "production/workers/WorkerManagerService.h"

#include "app/testing/TestWorld.h"
#include "core/cheats/CheatSettings.h"
#include "engine/testing/CapturedLog.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

constexpr double hour = 3600;

struct WorkerManagerServiceTest : testing::Test {
    static void start(TestWorld& world) {
        for (auto& [type, producer] : world.townConfig().producers)
            producer.workerCost = "x + 1";
        world.begin();
        world.frame(0.1);
    }
    WorkerManagerServiceTest() {
        start(world);
        world.buildAll(3, 5, 5);
        pace = labour(world);
        income = world.town().MoneyProductionPerSecond;
    }
    static double labour(TestWorld& world) { return world.producer(ProducerType::Mill).ConstantLabourPerSecond(); }
    static bool whistle(TestWorld& world, const char* town = "Town1") {
        return world.get<WorkerManagerService>().ActivateBonus(*world.town(town).WorkerManagerData);
    }

    TestWorld world;
    double pace;
    double income;
};

TEST_F(WorkerManagerServiceTest, everybodyWorksTwiceAsFastForTwelveHours) {
    world.town().SetDistributeWorkersUnlocked(true);
    EXPECT_TRUE(whistle(world));
    EXPECT_EQ(labour(world), 2 * pace);
    EXPECT_EQ(world.town("Town2").WorkerManagerData->BonusFactor, 1);
    world.frame(12 * hour - 1);
    EXPECT_EQ(labour(world), 2 * pace);
    world.frame(1);
    EXPECT_EQ(labour(world), pace);
    EXPECT_FALSE(world.town().WorkerManagerData->BonusActive);
}

TEST_F(WorkerManagerServiceTest, eachTownComesToItsOwnEnd) {
    for (const char* town : {"Town1", "Town2"}) {
        world.town(town).SetDistributeWorkersUnlocked(true);
        EXPECT_TRUE(whistle(world, town));
        world.frame(hour);
    }
    const auto active = [&](const char* town) { return world.town(town).WorkerManagerData->BonusActive.get(); };
    world.frame(10 * hour);
    EXPECT_FALSE(active("Town1"));
    EXPECT_TRUE(active("Town2"));
    world.frame(hour);
    EXPECT_FALSE(active("Town2"));
}

TEST_F(WorkerManagerServiceTest, onlyARecruitedManagerWhoIsNotAtItAlreadyBegins) {
    CapturedLog log;
    EXPECT_FALSE(whistle(world));
    world.town().SetDistributeWorkersUnlocked(true);
    EXPECT_TRUE(whistle(world));
    const DateTime end = world.town().WorkerManagerData->BonusExiresAt;
    world.frame(hour);
    EXPECT_FALSE(whistle(world));
    EXPECT_EQ(world.town().WorkerManagerData->BonusExiresAt, end);
    EXPECT_EQ(log.lines, std::vector<std::string>({"error: The worker manager is not recruited in this town",
                                                   "error: The worker manager bonus is already active"}));
}

TEST_F(WorkerManagerServiceTest, aRestartChangesNothing) {
    world.town().SetDistributeWorkersUnlocked(true);
    whistle(world);
    const LocalData saved = world.save();
    for (const auto& [hoursLater, factor] : {std::pair(6, 2), {12, 1}}) {
        TestWorld later(saved);
        later.clock.now = world.clock.now + hoursLater * hour;
        later.time.Tick();
        start(later);
        EXPECT_TRUE(later.town().DistributeWorkersUnlocked());
        EXPECT_EQ(labour(later), factor * pace) << hoursLater;
        EXPECT_DOUBLE_EQ(later.town().MoneyProductionPerSecond, factor * income);
        later.frame(6 * hour);
        EXPECT_EQ(labour(later), pace);
    }
}

TEST_F(WorkerManagerServiceTest, developersDoNotWaitSoLong) {
    CheatSettings cheats{true};
    world.town().SetDistributeWorkersUnlocked(true);
    WorkerManagerData& manager = *world.town().WorkerManagerData;
    WorkerManagerService(world.configService, &cheats).ActivateBonus(manager);
    EXPECT_EQ(manager.BonusExiresAt, world.time.Now().addSeconds(45));
}

}
}
