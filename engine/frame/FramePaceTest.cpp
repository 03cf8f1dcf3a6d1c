#include "engine/frame/FramePace.h"
#include "engine/testing/ManualClock.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct FramePaceTest : testing::Test {
    /// The frames of one second on a screen that waits for its next picture.
    int framesOfOneSecond(int screenRate) {
        int frames = 0;
        for (int picture = 0; picture < screenRate; ++picture) {
            if (pace.secondsToWait(screenRate) == 0) pace.frameBegins(), ++frames;
            clock.now += 1.0 / screenRate;
        }
        return frames;
    }

    ManualClock clock;
    FramePace pace{clock};
};

TEST_F(FramePaceTest, restsWhileNobodyPlays) {
    EXPECT_EQ(framesOfOneSecond(60), 60);
    clock.now = 59.5;
    EXPECT_EQ(pace.secondsToWait(60), 0);
    clock.now = 60;
    EXPECT_EQ(framesOfOneSecond(60), 10);
    pace.touched();
    EXPECT_EQ(framesOfOneSecond(60), 60);
    pace.setFocused(false);
    EXPECT_EQ(framesOfOneSecond(60), 10);
    pace.setFocused(true);
    EXPECT_EQ(framesOfOneSecond(60), 60);
}

TEST_F(FramePaceTest, keepsToTheWantedRate) {
    const struct {
        int target, screen, frames;
    } cases[] = {{-1, 144, 144}, {0, 60, 60}, {60, 60, 60}, {60, 120, 60}, {30, 60, 30}, {120, 60, 60}};
    for (const auto& [target, screen, frames] : cases) {
        pace.setTarget(target);
        EXPECT_EQ(framesOfOneSecond(screen), frames) << target << " on " << screen;
    }
    pace.setTargetOfProcessor(30);
    EXPECT_EQ(framesOfOneSecond(60), 60) << "a graphics card draws";
    pace.setDrawnByProcessor(true);
    EXPECT_EQ(framesOfOneSecond(60), 30);
}

}
}
