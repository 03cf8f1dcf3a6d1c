#include "rewards/granting/RewardService.h"

#include "engine/data/EnumNames.h"
#include "production/currencies/HardCurrencyService.h"
#include "rewards/blueprints/BluePrintDropService.h"
#include "rewards/blueprints/BluePrintService.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "rewards/displays/RewardTemplate.h"
#include "rewards/inventory/InventoryService.h"
#include "rewards/shop/Shop.h"
#include "state/features/UnlockedDataService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/saving/SilentSaveHandler.h"

#include <cmath>
#include <limits>
#include <stdexcept>

namespace Quillmere {

RewardService::RewardService(KingdomDataRepository& kingdom, HardCurrencyService& diamonds,
                             const InventoryService& inventory, PremiumTimeService& premium,
                             const BluePrintDropService& drops, const BluePrintService& bluePrints, const Shop& shop,
                             const UnlockedDataService& unlocked, SilentSaveHandler* saver)
    : _kingdom(kingdom.Data()),
      _diamonds(diamonds),
      _inventory(inventory),
      _premium(premium),
      _drops(drops),
      _bluePrints(bluePrints),
      _shop(shop),
      _unlocked(unlocked) {
    if (saver) OnRewardClaimed.add(*saver, [saver] { saver->PerformSilentSave(true); });
}

void RewardService::ClaimReward(const RewardConfig& reward) const {
    for (const Grant& grant : grantsOf(reward))
        grant();
    OnRewardClaimed();
}

void RewardService::ClaimReward(RewardType type, double amount) const {
    if (amount > 0) grantOf(type, amount)();
}

std::vector<RewardService::Grant> RewardService::grantsOf(const RewardConfig& reward) const {
    std::vector<Grant> grants;
    for (const auto& [type, amount] : reward.rewards)
        if (amount > 0) grants.push_back(grantOf(type, amount));
    for (const PaymentPackage package : reward.packageRewards)
        if (package != PaymentPackage::Unset)
            grants.push_back([this, id = Shop::PackageToID(package)] { _shop.GiftPackage(id); });
    for (const QString& id : reward.profileImageRewards)
        if (!id.isEmpty()) grants.push_back([this, id] { _unlocked.Unlock(id); });
    return grants;
}

RewardService::Grant RewardService::grantOf(RewardType type, double amount) const {
    const auto refusal = [type](const char* text) {
        return std::invalid_argument(QString(text).arg(enumName(type)).toStdString());
    };
    constexpr double secondsOfHour = 3600, mostParts = 10'000;
    const double whole = std::ceil(amount);
    const double counted = type == RewardType::AdditionalBossTownHours ? whole * secondsOfHour : whole;
    if (counted > std::numeric_limits<int>::max()) throw refusal("Reward of type %1 is too large.");

    switch (type) {
    case RewardType::Diamonds:
        return [=, this] { _diamonds.AddHardCurrency(whole); };
    case RewardType::BuildingMaterial:
        return [=, this] { _kingdom.TownBuildCurrencyAmount += whole; };
    case RewardType::AdditionalBossTownHours:
        return [=, this] { OnBossTownTimeGranted(amount * secondsOfHour); };
    case RewardType::ProducerCardFragment:
        // Each part is drawn by itself, so this kind has a limit of its own.
        if (amount > mostParts) throw refusal("Reward of type %1 is too large.");
        return [=, this] { grantBluePrintParts(int(std::lrint(float(amount)))); };
    case RewardType::PremiumTime:
        return [=, this] { _premium.GrantBonus(float(amount)); };
    case RewardType::Unset:
        break;
    default:
        if (const InventoryItemType item = RewardTemplate::Of(type).Item; item != InventoryItemType::Unset)
            return [=, this] { _inventory.Add(item, int(whole)); };
    }
    throw refusal("Reward of type %1 is not considered.");
}

void RewardService::grantBluePrintParts(int count) const {
    // The player may have paid as much for a present that holds one.
    constexpr double diamondsInstead = 30;
    for (int draw = 0; draw < count; ++draw) {
        if (const auto part = _drops.RandomNewWeighted()) {
            _bluePrints.Grant(*part);
        } else {
            qCritical("No more blueprints");
            _diamonds.AddHardCurrency(diamondsInstead);
        }
    }
}

}
