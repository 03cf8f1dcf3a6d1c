#pragma once

#include "core/kinds/PaymentPackage.h"
#include "core/kinds/RewardType.h"
#include "engine/data/Describe.h"
#include "engine/data/OrderedMap.h"

namespace Quillmere {

/// The contents of a reward. Amounts of 0 and unset packages grant nothing.
struct RewardConfig {
    OrderedMap<RewardType, double> rewards = {
        {RewardType::Diamonds, 0},
        {RewardType::BuildingMaterial, 0},
        {RewardType::EventfulDays, 0},
        {RewardType::RegionTimeWarp, 0},
        {RewardType::TownTimeWarp, 0},
        {RewardType::RetrainWorkers, 0},
        {RewardType::AdditionalBossTownHours, 0},
        {RewardType::ProducerCardFragment, 0},
        {RewardType::PremiumTime, 0},
    };
    std::vector<PaymentPackage> packageRewards = {PaymentPackage::Unset};
    /// Ids of profile pictures to unlock.
    QStringList profileImageRewards = {""};

    DESCRIBE(rewards, packageRewards, profileImageRewards)
};

}
