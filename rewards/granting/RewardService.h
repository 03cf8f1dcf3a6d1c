#pragma once

#include "core/configuration/RewardConfig.h"
#include "engine/events/Event.h"

#include <functional>

namespace Quillmere {

class BluePrintDropService;
class BluePrintService;
class HardCurrencyService;
class InventoryService;
class KingdomData;
class KingdomDataRepository;
class PremiumTimeService;
class Shop;
class SilentSaveHandler;
class UnlockedDataService;

/// The one place where a reward becomes something that the player has.
class RewardService {
public:
    RewardService(KingdomDataRepository& kingdom, HardCurrencyService& diamonds, const InventoryService& inventory,
                  PremiumTimeService& premium, const BluePrintDropService& drops, const BluePrintService& bluePrints,
                  const Shop& shop, const UnlockedDataService& unlocked, SilentSaveHandler* saver);

    /// Gives everything that the reward holds, then tells `OnRewardClaimed`.
    /// Throws, and gives nothing, when there is anything in it that cannot be given.
    void ClaimReward(const RewardConfig& reward) const;
    /// Nothing for an amount of 0 or less. Throws for a kind that it cannot give, and for an amount out of range.
    void ClaimReward(RewardType type, double amount) const;

    Event<> OnRewardClaimed;
    /// Seconds for the open boss town, which a later room knows.
    Event<double> OnBossTownTimeGranted;

private:
    /// Gives one entry of a reward. Whatever can go wrong is thrown when it is made, not when it runs.
    using Grant = std::function<void()>;

    std::vector<Grant> grantsOf(const RewardConfig& reward) const;
    Grant grantOf(RewardType type, double amount) const;
    void grantBluePrintParts(int count) const;

    KingdomData& _kingdom;
    const HardCurrencyService& _diamonds;
    const InventoryService& _inventory;
    PremiumTimeService& _premium;
    const BluePrintDropService& _drops;
    const BluePrintService& _bluePrints;
    const Shop& _shop;
    const UnlockedDataService& _unlocked;
};

}
