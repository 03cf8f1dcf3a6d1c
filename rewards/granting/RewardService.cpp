#include "rewards/granting/RewardService.h"

#include "engine/data/EnumNames.h"
#include "production/model/HardCurrencyService.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "state/InventoryData.h"
#include "state/KingdomDataRepository.h"
#include "state/saving/SilentSaveHandler.h"

#include <cmath>
#include <stdexcept>

namespace Quillmere {

RewardService::RewardService(KingdomDataRepository& kingdom, HardCurrencyService& diamonds,
                             InventoryDataRepository& inventory, PremiumTimeService& premium, SilentSaveHandler* saver)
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
    case RewardType::Diamonds: return _diamonds.AddHardCurrency(whole);
    case RewardType::BuildingMaterial: _kingdom.TownBuildCurrencyAmount += whole; return;
    case RewardType::EventfulDays: return addItems(InventoryItemType::EventfulDays, whole);
    case RewardType::TownTimeWarp: return addItems(InventoryItemType::TownTimeWarp, whole);
    case RewardType::RegionTimeWarp: return addItems(InventoryItemType::RegionTimeWarp, whole);
    case RewardType::RetrainWorkers: return addItems(InventoryItemType::RetrainWorkers, whole);
    case RewardType::PremiumTime: return _premium.GrantBonus(float(amount));
    default:
        throw std::invalid_argument(QString("Reward of type %1 is not considered.").arg(enumName(type)).toStdString());
    }
}

void RewardService::addItems(InventoryItemType type, double amount) const {
    auto& item = _inventory.Data().InventoryObjects[int(type)];
    if (!item) item = std::make_shared<InventoryItemData>(type);
    item->Amount += int(amount);
}

}
