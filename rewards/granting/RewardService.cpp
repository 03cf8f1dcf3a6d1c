#include "rewards/granting/RewardService.h"

#include "engine/data/EnumNames.h"
#include "production/currencies/HardCurrencyService.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "rewards/inventory/InventoryService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/saving/SilentSaveHandler.h"

#include <cmath>
#include <stdexcept>

namespace Quillmere {

RewardService::RewardService(KingdomDataRepository& kingdom, HardCurrencyService& diamonds,
                             const InventoryService& inventory, PremiumTimeService& premium, SilentSaveHandler* saver)
    : _kingdom(kingdom.Data()), _diamonds(diamonds), _inventory(inventory), _premium(premium) {
    if (saver) OnRewardClaimed.add(*saver, [saver] { saver->PerformSilentSave(true); });
}

void RewardService::ClaimReward(const RewardConfig& reward) const {
    for (const auto& [type, amount] : reward.rewards)
        ClaimReward(type, amount);
    OnRewardClaimed();
}

void RewardService::ClaimReward(RewardType type, double amount) const {
    if (!(amount > 0)) return;
    const double whole = std::ceil(amount);
    switch (type) {
    case RewardType::Diamonds:
        return _diamonds.AddHardCurrency(whole);
    case RewardType::BuildingMaterial:
        _kingdom.TownBuildCurrencyAmount += whole;
        return;
    case RewardType::EventfulDays:
        return _inventory.Add(InventoryItemType::EventfulDays, int(whole));
    case RewardType::TownTimeWarp:
        return _inventory.Add(InventoryItemType::TownTimeWarp, int(whole));
    case RewardType::RegionTimeWarp:
        return _inventory.Add(InventoryItemType::RegionTimeWarp, int(whole));
    case RewardType::RetrainWorkers:
        return _inventory.Add(InventoryItemType::RetrainWorkers, int(whole));
    case RewardType::PremiumTime:
        return _premium.GrantBonus(float(amount));
    default:
        throw std::invalid_argument(QString("Reward of type %1 is not considered.").arg(enumName(type)).toStdString());
    }
}

bool RewardService::CanClaim(const RewardConfig& reward) {
    return std::ranges::none_of(reward.rewards, [](const auto& entry) {
        const auto& [type, amount] = entry;
        // Eventful days make action events come faster, and there are none yet.
        return amount > 0 && (type == RewardType::Unset || type == RewardType::AdditionalBossTownHours ||
                              type == RewardType::ProducerCardFragment || type == RewardType::EventfulDays);
    });
}

}
