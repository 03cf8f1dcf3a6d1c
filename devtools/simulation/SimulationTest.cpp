#include "devtools/simulation/SimulatedGame.h"
#include "devtools/simulation/SimulatedPlayer.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// What the content promises a new player. A slip in a rule or in a figure shows here first.
TEST(SimulationTest, theFirstWeekLeadsToTheSecondRegion) {
    SimulatedGame game;
    SimulatedPlayer player(game, {"usual", {8, 12.5, 17, 22}, 10, 30, 4, true});
    player.live(6);
    const struct {
        const char* milestone;
        double from, to; ///< minutes of play
    } promises[] = {
        {"First upgrade", 0.1, 0.5},           {"First worker", 0.5, 1},         {"Little Crumbling level 10", 7, 9},
        {"Little Crumbling level 20", 16, 20}, {"Hammerwick", 17, 21},           {"Snoring Peak", 60, 120},
        {"Snoring Peak level 20", 90, 150},    {"Second region open", 150, 240},
    };
    for (const auto& [milestone, from, to] : promises) {
        const Milestones::Moment* reached = player.milestones().of(milestone);
        ASSERT_TRUE(reached) << milestone;
        EXPECT_GT(reached->played, from * 60) << milestone;
        EXPECT_LT(reached->played, to * 60) << milestone;
    }
}

}
}
