#pragma once

#include "core/configuration/RewardConfig.h"

#include <optional>

namespace Quillmere {

/// The ranks from `start` to `start + length`, both included. Rank 0 is the first place.
struct RankRange {
    int start = 0;
    int length = 0;

    qint64 end() const { return qint64(start) + length; }
    bool holds(int rank) const { return start <= rank && rank <= end(); }
    /// It reaches as far as ranks can be counted.
    bool isOpen() const { return end() >= std::numeric_limits<int>::max(); }
    /// As players count: "1", "4 - 10", and "11+" for an open range.
    QString text() const;

    DESCRIBE(start, length)
};

struct WonderRewardConfig {
    Quillmere::RankRange RankRange;
    std::optional<RewardConfig> Reward;

    void describe(Members& members) {
        members("_rankRange", RankRange);
        members("_reward", Reward);
    }
};

struct WonderRewardDistributionConfig {
    std::vector<WonderRewardConfig> WonderRewards;

    /// The first entry whose range holds the rank, or none.
    const WonderRewardConfig* GetWonderRewardConfigOfRank(int rank) const;

    void describe(Members& members) { members("_wonderRewards", WonderRewards); }
};

struct WonderGradeConfig {
    /// The donated material that reaches this grade.
    double CurrencyForCompletion = 1000;
    WonderRewardDistributionConfig Rewards = {};

    void describe(Members& members) {
        members("_currencyForCompletion", CurrencyForCompletion);
        members("_rewardsDistribution", Rewards);
    }
};

/// The grades of a season, and what each pays by rank. A season of the backend carries it as JSON text.
struct WonderSeasonConfig {
    std::vector<WonderGradeConfig> Grades = {{0},     {100},   {500},   {2500},  {7500}, {12500},
                                             {20000}, {27500}, {35000}, {42500}, {50000}};

    /// The grade before the first one that is out of reach: -1 when that is the very first.
    int gradeOf(double donated) const;
    /// Why no server should offer this season, in one sentence. Empty when it is sound.
    QString fault() const;

    void describe(Members& members) { members("_grades", Grades); }
};

}
