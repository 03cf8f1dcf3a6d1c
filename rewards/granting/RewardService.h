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

/// Grants rewards to the player. All rewards must be granted through this class.
class RewardService {
public:
    RewardService(KingdomDataRepository& kingdom, HardCurrencyService& diamonds, const InventoryService& inventory,
                  PremiumTimeService& premium, const BluePrintDropService& drops, const BluePrintService& bluePrints,
                  const Shop& shop, const UnlockedDataService& unlocked, SilentSaveHandler* saver);

    /// Grants all parts of the reward, then raises `OnRewardClaimed`. Throws, and grants nothing, when any part is
    /// invalid.
    void ClaimReward(const RewardConfig& reward) const;
    /// Grants an amount of one kind. Ignores amounts of 0 or less. Throws for a kind that cannot be granted, and for an
    /// amount out of range.
    void ClaimReward(RewardType type, double amount) const;

    Event<> OnRewardClaimed;
    /// Raised with additional seconds for the open boss town. A listener in events/ adds them to its run.
    Event<double> OnBossTownTimeGranted;

private:
    /// A function that grants one part of a reward. All errors are thrown when it is created, not when it runs.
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
