#include "core/time/TimeSyncService.h"
#include "engine/testing/ManualClock.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

DateTime at(const char* text) { return DateTime::fromText(text).value(); }

struct TimeSyncServiceTest : testing::Test {
    TimeSyncServiceTest() {
        qputenv("TZ", "XXX-2");
        tzset();
    }
    ~TimeSyncServiceTest() override {
        qunsetenv("TZ");
        tzset();
    }

    ManualClock device;
    TimeSyncService time{device};
};

TEST_F(TimeSyncServiceTest, goesOnFromTheServersTimeWhateverTheDeviceSays) {
    EXPECT_EQ(time.Now(), DateTime(device.utc()));
    device.now = 100;
    time.SetServerTime(at("2024-05-01T21:59:58Z"));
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
    device.now += 1;
    time.Tick();
    EXPECT_EQ(time.Today(), QDate(2024, 5, 2));
}

}
}
