#include "progression/vip/VIPService.h"

#include "app/testing/TestWorld.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct VIPServiceTest : testing::Test, TestWorld {
    VIPService& vip(std::vector<int> thresholds) {
        config.vipConfig.levels.clear();
        for (const int points : thresholds)
            config.vipConfig.levels.push_back({points, {{UsageType::Distribute, points / 100}}});
        return get<VIPService>();
    }
};

TEST_F(VIPServiceTest, pointsMakeTheLevelThatAllowsUses) {
    VIPService& service = vip({0, 100, 500});
    for (const auto& [points, level] : {std::pair(0, 0), {99, 0}, {100, 1}, {499, 1}, {500, 2}, {1'000'000, 2}})
        EXPECT_EQ(service.GetLevelForPoints(points), level) << points;
    service.SetPoints(120);
    EXPECT_EQ(service.PointsForNextLevel(), 500);
    EXPECT_EQ(service.GetUses(UsageType::Distribute), 1);
    EXPECT_EQ(service.GetUses(UsageType::Maximize), 0);
    service.SetPoints(500);
    EXPECT_EQ(service.PointsForNextLevel(), 500);
}

TEST_F(VIPServiceTest, levelsThatDoNotRiseEndTheLadder) { EXPECT_EQ(vip({0, 500, 100}).GetLevelForPoints(200), 0); }

TEST_F(VIPServiceTest, whoIsBelowTheFirstLevelHasItAllTheSame) { EXPECT_EQ(vip({50, 100}).GetLevelForPoints(10), 0); }

}
}
