#include "events/wonders/prizes/WonderRewardEntry.h"

#include "engine/data/EnumNames.h"
#include "rewards/granting/RewardsToLocalizationID.h"

#include <cmath>

namespace Quillmere {

namespace {

QVariantList linesOf(const RewardConfig& reward) {
    using namespace RewardsToLocalizationID;
    using Line = WonderBonusRewardDescription;
    QVariantList lines;
    for (const auto& [type, amount] : reward.rewards) {
        // Premium time is granted in seconds and told in hours.
        const double whole = type == RewardType::PremiumTime ? std::ceil(amount / 3600) : std::trunc(amount);
        if (whole > 0 && type != RewardType::Unset)
            lines << QVariant::fromValue(
                Line{RewardTemplate::Of(type).RewardImage, {}, RewardTypeToID(type), QString::number(whole, 'f', 0)});
    }
    for (const QString& id : reward.profileImageRewards)
        if (ProfileImageIDToID.contains(id)) lines << QVariant::fromValue(Line{{}, id, ProfileImageIDToID[id], "1"});
    return lines;
}

}

WonderRewardEntry WonderRewardEntry::Of(const WonderRewardConfig& config, int index) {
    const RewardConfig reward = config.Reward.value_or(RewardConfig());
    WonderRewardEntry entry{config.RankRange.text(), index < 3 ? index : 3 + index % 2, linesOf(reward), {}};
    for (const PaymentPackage package : reward.packageRewards)
        if (package != PaymentPackage::Unset && enumValues<PaymentPackage>().contains(package))
            entry.packages << int(package);
    return entry;
}

}
