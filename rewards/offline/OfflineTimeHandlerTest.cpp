#include "rewards/offline/OfflineTimeHandler.h"

#include "app/testing/TestWorld.h"
#include "engine/window/Lifecycle.h"
#include "rewards/offline/OfflineTimeService.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// A server that knows what time it is, or doesn't answer.
struct NearbyClock : ServerClock {
    explicit NearbyClock(const Clock& clock) : clock(clock) {}
    Async<DateTime> GetServerTime() override {
        co_await nextFrame();
        if (silent) throw std::runtime_error("no answer");
        co_return DateTime(clock.utc());
    }
    const Clock& clock;
    bool silent = false;
};

TEST(OfflineTimeHandlerTest, earnsForEveryAbsenceOnceTheTimeIsKnown) {
    TestWorld world;
    world.begin();
    world.frames.run(0);
    TownData& town = world.town();
    town.MoneyProductionPerSecond = 10;
    NearbyClock server(world.clock);
    Lifecycle lifecycle;
    TimeSyncService time(world.clock, &server, &world.frames.routines(), &lifecycle);
    OfflineTimeHandler handler(world.get<OfflineTimeService>(), world.kingdom, time, &lifecycle);

    const auto sleep = [&](double seconds) {
        lifecycle.setPaused(true);
        world.kingdom.Data().DateSinceLastSave = time.Now();
        world.clock.now += seconds;
        lifecycle.setPaused(false);
        for (int i = 0; i < 10; ++i)
            world.frames.run(0);
    };
    world.kingdom.Data().DateSinceLastSave = time.Now().addSeconds(-3600);
    handler.Initialize();
    EXPECT_EQ(town.OfflineTimeEarnings->Money, 0);
    time.SyncTime();
    world.frames.run(0);
    EXPECT_EQ(town.OfflineTimeEarnings->Money, 3600 * 10 * 0.5);
    time.SyncTime();
    world.frames.run(0);
    EXPECT_EQ(town.OfflineTimeEarnings->Money, 18000) << "nobody was away";

    time.AutoResync = true;
    sleep(100);
    EXPECT_EQ(town.OfflineTimeEarnings->Money, 18500);
    world.get<OfflineTimeService>().AddEarnings(town, time.Now(), time.Now().addSeconds(-3600), true);
    EXPECT_EQ(town.OfflineTimeEarnings->Money, 18500) << "a clock that was set back takes nothing";
    server.silent = true;
    sleep(100);
    EXPECT_EQ(town.OfflineTimeEarnings->Money, 18500);
    EXPECT_EQ(world.town("Town2").OfflineTimeEarnings->Money, 0) << "it is not built";
}

}
}
