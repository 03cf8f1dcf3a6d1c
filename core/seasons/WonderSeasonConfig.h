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
    /// Whether the range has no upper end.
    bool isOpen() const { return end() >= std::numeric_limits<int>::max(); }
    /// The range as players read it, counted from 1: "1", "4 - 10", and "11+" for an open range.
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
    /// The donated material that is needed for this grade.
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

    /// The index of the highest grade that this donation reaches, or -1 for none.
    int gradeOf(double donated) const;
    /// The first fault of this season in one sentence, or an empty text. A server must not offer a season with a fault.
    QString fault() const;

    void describe(Members& members) { members("_grades", Grades); }
};

}
