/*
 * Checks the clock with a device whose time is set by hand. The first fixture has nothing but the
 * clock; the second adds a scripted server, frames and a lifecycle, so that requests run frame by
 * frame. Its listeners collect the raised events as text, which run returns together with the
 * number of requests.
 */
#include "core/time/TimeSyncService.h"
#include "engine/frame/Frames.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/ManualClock.h"
#include "engine/window/Lifecycle.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

DateTime at(const char* text) { return DateTime::fromText(text).value(); }

struct TimeSyncServiceTest : testing::Test {
    TimeSyncServiceTest() {
        // In this notation a minus means east of Greenwich, so local time is two hours ahead of
        // UTC and midnight falls at 22:00 UTC. The C library takes the change over at tzset.
        qputenv("TZ", "XXX-2");
        tzset();
    }
    ~TimeSyncServiceTest() override {
        qunsetenv("TZ");
        tzset();
    }

    ManualClock device;
    // Keeps a reference to the device, which must therefore be declared first.
    TimeSyncService time{device};
};

TEST_F(TimeSyncServiceTest, goesOnFromTheServersTimeWhateverTheDeviceSays) {
    EXPECT_EQ(time.Now(), DateTime(device.utc()));
    device.now = 100;
    time.SetServerTime(at("2024-05-01T21:59:58Z"));
    // The new date must not show. Only the step from 100 to 101.5 seconds counts, and not before
    // Tick.
    device.start = device.start.addYears(-3);
    device.now = 101.5;
    EXPECT_EQ(time.Now(), at("2024-05-01T21:59:58Z"));
    time.Tick();
    EXPECT_EQ(time.Now(), at("2024-05-01T21:59:59.5Z"));
    EXPECT_EQ(TimeSyncService::Instance().Now(), time.Now());
}

TEST_F(TimeSyncServiceTest, theDayChangesAtThePlayersMidnight) {
    time.SetServerTime(at("2024-05-01T21:59:59Z"));
    EXPECT_EQ(time.Today(), QDate(2024, 5, 1));
    // One second leads from 21:59:59 to 22:00:00 UTC, which is midnight in the fixture's zone.
    device.now += 1;
    time.Tick();
    EXPECT_EQ(time.Today(), QDate(2024, 5, 2));
}

/// Fails as often as the test wants, then gives a time.
struct ScriptedClock : ServerClock {
    Async<DateTime> GetServerTime() override {
        ++requests;
        // Keeps the request open for a frame, so that a test can look at the service while it
        // waits.
        co_await nextFrame();
        // With failures at 3, requests one to three throw and the fourth answers.
        if (failures-- > 0) throw std::runtime_error("no answer");
        co_return at("2024-05-01T12:00:00Z");
    }
    int failures = 0;
    int requests = 0;
};

struct TimeSyncTest : testing::Test, Listener {
    TimeSyncTest() {
        // Writes "odd" if the event came before the service counted as synchronised.
        time.OnTimeSynced.add(*this, [this] { outcome += time.IsSynced() ? "synced " : "odd "; });
        time.OnTimeSyncError.add(*this, [this] { outcome += "failed "; });
    }
    /// Runs some frames, and returns the raised events and the number of requests.
    std::string run() {
        // Each request takes a frame, so twenty are ample for four requests.
        for (int i = 0; i < 20; ++i)
            frames.run(0.1);
        // Both values are reset here, so each run reports only what happened since the one before.
        return std::exchange(outcome, {}) + std::to_string(std::exchange(server.requests, 0));
    }

    ManualClock device;
    Frames frames{device};
    Lifecycle lifecycle;
    ScriptedClock server;
    // Holds on to the members above, so it has to come after them.
    TimeSyncService time{device, &server, &frames.routines(), &lifecycle};
    std::string outcome;
};

TEST_F(TimeSyncTest, asksUpToFourTimes) {
    CapturedLog log;
    server.failures = 3;
    time.SyncTime();
    // Ignored because a request is running, so the count below stays at four.
    time.SyncTime();
    EXPECT_TRUE(time.IsSyncing());
    EXPECT_EQ(run(), "synced 4");
    EXPECT_EQ(time.Now(), at("2024-05-01T12:00:00Z"));
    EXPECT_EQ(log.lines.back(), "error: Sync Time Error (no answer) - Retry");

    server.failures = 4;
    time.SyncTime();
    EXPECT_EQ(run(), "failed 4");
    EXPECT_FALSE(time.IsSynced());
    // Giving up leaves the time of the earlier synchronisation in place.
    EXPECT_EQ(time.Now(), at("2024-05-01T12:00:00Z"));
    EXPECT_EQ(log.lines.back(), "error: Sync Time Error (no answer) - Abbort");
}

TEST_F(TimeSyncTest, asksAgainWhenTheGameComesBack) {
    time.SyncTime();
    EXPECT_EQ(run(), "synced 1");
    const auto sleep = [&] {
        lifecycle.setPaused(true);
        const bool synced = time.IsSynced();
        lifecycle.setPaused(false);
        return synced;
    };
    // Without AutoResync the pause changes nothing and resuming sends no request. With it, the
    // pause clears the state and resuming asks once.
    EXPECT_TRUE(sleep());
    EXPECT_EQ(run(), "0");
    time.AutoResync = true;
    EXPECT_FALSE(sleep());
    EXPECT_EQ(run(), "synced 1");
}

}
}
