#include "devtools/simulation/SimulatedGame.h"
#include "devtools/simulation/SimulatedPlayer.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// Checks when a new player reaches the milestones. A wrong rule or figure of the content fails here first.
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
        {"Snoring Peak level 20", 90, 150},    {"Second region open", 140, 240},
    };
    for (const auto& [milestone, from, to] : promises) {
        const Milestones::Moment* reached = player.milestones().of(milestone);
        ASSERT_TRUE(reached) << milestone;
        EXPECT_GT(reached->played, from * 60) << milestone;
        EXPECT_LT(reached->played, to * 60) << milestone;
    }
}

/// A player who comes back in the morning finds hundreds of levels to buy. The managers must buy most of them, also on
/// the last visit of the day.
TEST(SimulationTest, theFirstDaysAreNoLongTapping) {
    SimulatedGame game;
    SimulatedPlayer player(game, {"usual", {8, 12.5, 17, 22}, 10, 30, 4, true});
    player.live(3);
    const int most[] = {250, 150, 150}; // the very first visit is three times as long as the others
    for (int day = 0; day < 3; ++day) {
        EXPECT_LT(player.diary()[day].mostPurchases, most[day]) << day;
        EXPECT_GE(player.diary()[day].visitsWithFirsts, 3) << day;
    }
}

/// New towns are days apart by then. What lies between them must be worth the visits.
TEST(SimulationTest, theSecondWeekHasSomethingToDoAtEachVisit) {
    SimulatedGame game;
    SimulatedPlayer player(game, {"usual", {8, 12.5, 17, 22}, 10, 30, 4, true});
    player.live(14);
    EXPECT_GE(player.diary()[6].bluePrints, 1) << "the first is finished within a week";
    DiaryPage week;
    for (int day = 7; day < 14; ++day) {
        const DiaryPage& page = player.diary()[day];
        week.visits += page.visits;
        week.visitsWithFirsts += page.visitsWithFirsts;
        week.played += page.played;
        week.idle += page.idle;
        week.events.insert(week.events.end(), page.events.begin(), page.events.end());
    }
    EXPECT_GT(week.visitsWithFirsts, 0.6 * week.visits);
    EXPECT_LT(week.idle, 0.45 * week.played);
    EXPECT_GT(DiaryPage::usualEvent(week.events), 120) << "seconds of the town's income";
    EXPECT_GT(player.diary()[13].bluePrintGlory, 0.1);
}

}
}
