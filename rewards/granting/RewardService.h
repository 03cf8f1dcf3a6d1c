#pragma once

#include "core/configuration/RewardConfig.h"
#include "core/kinds/InventoryItemType.h"
#include "engine/events/Event.h"

namespace Quillmere {

class HardCurrencyService;
class InventoryDataRepository;
class KingdomData;
class KingdomDataRepository;
class PremiumTimeService;
class SilentSaveHandler;

/// The one place where a reward becomes something that the player has.
class RewardService {
public:
    RewardService(KingdomDataRepository& kingdom, HardCurrencyService& diamonds, InventoryDataRepository& inventory,
                  PremiumTimeService& premium, SilentSaveHandler* saver);

    /// Gives everything that the reward holds, then tells `OnRewardClaimed`.
    void ClaimReward(const RewardConfig& reward) const;
    /// Nothing for an amount of 0 or less. Throws for a kind that it cannot give.
    void ClaimReward(RewardType type, double amount) const;

    Event<> OnRewardClaimed;

private:
    void addItems(InventoryItemType type, double amount) const;

    KingdomData& _kingdom;
    const HardCurrencyService& _diamonds;
    InventoryDataRepository& _inventory;
    PremiumTimeService& _premium;
};

}
