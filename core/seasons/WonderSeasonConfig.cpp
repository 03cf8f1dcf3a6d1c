/*
 * Finds the grade that a donation reaches and the reward entry for a rank, and checks whether a
 * season is fit to be offered. The check goes through the grades in order and stops at the first
 * fault. The lookups rely on what it demands, above all on thresholds that rise.
 */
#include "core/seasons/WonderSeasonConfig.h"

#include <algorithm>

namespace Quillmere {

namespace {

constexpr double largestAmount = 1e9;

// Sorted by start, the ranges push the first uncovered rank upwards; overlaps do no harm. With 0
// to 0 and an open range from 2 it stays at 1, because no later range can start lower, and the
// answer is no. It counts in 64 bits, since it must pass the largest int.
bool coversEveryRank(const std::vector<WonderRewardConfig>& entries) {
    std::vector<RankRange> ranges;
    for (const WonderRewardConfig& entry : entries)
        ranges.push_back(entry.RankRange);
    std::ranges::sort(ranges, {}, &RankRange::start);
    qint64 firstUncovered = 0;
    for (const RankRange& range : ranges)
        if (range.start <= firstUncovered) firstUncovered = std::max(firstUncovered, range.end() + 1);
    return firstUncovered > std::numeric_limits<int>::max();
}

bool isSound(const RewardConfig& reward) {
    return std::ranges::all_of(reward.rewards, [](const auto& entry) {
        const auto& [type, amount] = entry;
        // An amount of 0 gives nothing and is fine even without a type.
        return amount == 0 || (type != RewardType::Unset && amount > 0 && amount <= largestAmount);
    });
}

QString faultOf(const std::vector<WonderRewardConfig>& entries) {
    for (const auto& [range, reward] : entries) {
        if (range.start < 0 || range.length < 0) return "has a rank range with a negative number";
        if (!reward) return "has a rank range without a reward";
        if (!isSound(*reward)) return "has a reward that nobody can be given";
    }
    // A grade without entries pays nobody, which is allowed. Once it pays a rank, it must pay all.
    return entries.empty() || coversEveryRank(entries) ? "" : "pays some ranks and leaves others out";
}

}

QString RankRange::text() const {
    const QString first = QString::number(qint64(start) + 1);
    if (isOpen()) return first + '+';
    return length == 0 ? first : first + " - " + QString::number(end() + 1);
}

const WonderRewardConfig* WonderRewardDistributionConfig::GetWonderRewardConfigOfRank(int rank) const {
    const auto entry =
        std::ranges::find_if(WonderRewards, [&](const WonderRewardConfig& each) { return each.RankRange.holds(rank); });
    return entry == WonderRewards.end() ? nullptr : &*entry;
}

int WonderSeasonConfig::gradeOf(double donated) const {
    // The grade before the first one out of reach: with thresholds 0, 100 and 500, a donation of
    // 499 stops at index 2 and gives 1. Below the first threshold it gives -1.
    const auto outOfReach =
        std::ranges::find_if(Grades, [&](const auto& grade) { return donated < grade.CurrencyForCompletion; });
    return int(outOfReach - Grades.begin()) - 1;
}

QString WonderSeasonConfig::fault() const {
    if (Grades.empty() || Grades.front().CurrencyForCompletion != 0) return "The first grade must need no material.";
    for (std::size_t grade = 0; grade < Grades.size(); ++grade) {
        // Equal thresholds are refused too, as the lower of the two grades could never be the
        // result.
        const bool rises = grade == 0 || Grades[grade].CurrencyForCompletion > Grades[grade - 1].CurrencyForCompletion;
        const QString fault =
            rises ? faultOf(Grades[grade].Rewards.WonderRewards) : "needs no more than the one before";
        if (!fault.isEmpty()) return QStringLiteral("Grade %1 %2.").arg(grade).arg(fault);
    }
    return {};
}

}
