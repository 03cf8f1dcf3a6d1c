/*
 * Checks the grades, the rank lookup, the written ranges and the faults of a season, mostly with
 * tables of cases. Several seasons are read from JSON, so that the defaults of absent fields are
 * tested with them.
 */
#include "core/seasons/WonderSeasonConfig.h"

#include "engine/data/GeneralForm.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

constexpr int most = std::numeric_limits<int>::max();

TEST(WonderSeasonConfigTest, aGradeIsReachedWithItsThreshold) {
    // Nothing is given, so the default thresholds hold: 500 reaches grade 2 exactly, and 60,000
    // stays at the last one, 10.
    const auto usual = fromJson<WonderSeasonConfig>("{}");
    for (const auto& [donated, grade] : {std::pair{0, 0}, {499, 1}, {500, 2}, {60'000, 10}, {-1, -1}})
        EXPECT_EQ(usual.gradeOf(donated), grade) << donated;
    // The search stops at 500, so the lower threshold behind it is not seen.
    EXPECT_EQ((WonderSeasonConfig{{{0}, {500}, {100}}}.gradeOf(300)), 0);
    // A grade without a threshold takes the default of 1000.
    const auto unnamed = fromJson<WonderSeasonConfig>(R"({"_grades": [{}]})");
    EXPECT_EQ(unnamed.gradeOf(999), -1);
    EXPECT_EQ(unnamed.gradeOf(1000), 0);
}

TEST(WonderSeasonConfigTest, theFirstRangeThatHoldsARankPays) {
    // Rank 0 lies in the first two ranges and the earlier one wins. Ranks 5 to 9 lie in none. The
    // last range ends beyond the largest int.
    const WonderRewardDistributionConfig rewards{{{{0, 0}, {}}, {{0, 4}, {}}, {{10, most}, {}}}};
    for (const auto& [rank, entry] : {std::pair{0, 0}, {1, 1}, {4, 1}, {10, 2}, {most, 2}})
        EXPECT_EQ(rewards.GetWonderRewardConfigOfRank(rank), &rewards.WonderRewards[entry]) << rank;
    EXPECT_EQ(rewards.GetWonderRewardConfigOfRank(5), nullptr);
}

TEST(WonderSeasonConfigTest, rangesAreWrittenAsPlayersCount) {
    const std::pair<RankRange, QString> cases[] = {
        {{0, 0}, "1"}, {{3, 6}, "4 - 10"}, {{10, 9}, "11 - 20"}, {{10, most}, "11+"}};
    for (const auto& [range, text] : cases)
        EXPECT_EQ(range.text(), text);
}

TEST(WonderSeasonConfigTest, namesWhatIsWrongWithASeason) {
    // Makes a season with a single grade that needs nothing, so that only its rewards can be at
    // fault.
    const auto paying = [](std::vector<WonderRewardConfig> rewards) { return WonderSeasonConfig{{{0, {rewards}}}}; };
    const RewardConfig little{.rewards = {{RewardType::Diamonds, 1}}}, debt{.rewards = {{RewardType::Diamonds, -1}}};
    // The second case is sound although its ranges are not in order. The range from 0 to 99 fails
    // because rank 100 and those after it get nothing.
    const std::pair<WonderSeasonConfig, QString> cases[] = {
        {{}, ""},
        {paying({{{1, most}, little}, {{0, 0}, little}}), ""},
        {{{{5}}}, "The first grade must need no material."},
        {{{{0}, {9}, {9}}}, "Grade 2 needs no more than the one before."},
        {paying({{{0, 0}, little}, {{2, most}, little}}), "Grade 0 pays some ranks and leaves others out."},
        {paying({{{0, 99}, little}}), "Grade 0 pays some ranks and leaves others out."},
        {paying({{{0, most}, debt}}), "Grade 0 has a reward that nobody can be given."},
        {paying({{{0, most}, std::nullopt}}), "Grade 0 has a rank range without a reward."},
    };
    for (const auto& [season, fault] : cases)
        EXPECT_EQ(season.fault(), fault);
}

}
}
