#include "rewards/granting/RewardService.h"

#include "engine/data/EnumNames.h"
#include "production/currencies/HardCurrencyService.h"
#include "rewards/blueprints/BluePrintDropService.h"
#include "rewards/blueprints/BluePrintService.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "rewards/inventory/InventoryService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/saving/SilentSaveHandler.h"

#include <cmath>
#include <stdexcept>

namespace Quillmere {

RewardService::RewardService(KingdomDataRepository& kingdom, HardCurrencyService& diamonds,
                             const InventoryService& inventory, PremiumTimeService& premium,
                             const BluePrintDropService& drops, const BluePrintService& bluePrints,
                             SilentSaveHandler* saver)
    : _kingdom(kingdom.Data()),
      _diamonds(diamonds),
      _inventory(inventory),
      _premium(premium),
      _drops(drops),
      _bluePrints(bluePrints) {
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
    case RewardType::ProducerCardFragment:
        return grantBluePrintParts(int(std::lrint(float(amount))));
    case RewardType::PremiumTime:
        return _premium.GrantBonus(float(amount));
    default:
        throw std::invalid_argument(QString("Reward of type %1 is not considered.").arg(enumName(type)).toStdString());
    }
}

void RewardService::grantBluePrintParts(int count) const {
    for (int draw = 0; draw < count; ++draw) {
        if (const auto part = _drops.RandomNewWeighted())
            _bluePrints.Grant(*part);
        else
            qCritical("No more blueprints");
    }
}

}
