#pragma once

#include "core/configuration/RewardConfig.h"
#include "engine/events/Event.h"

namespace Quillmere {

class HardCurrencyService;
class InventoryService;
class KingdomData;
class KingdomDataRepository;
class PremiumTimeService;
class SilentSaveHandler;

/// The one place where a reward becomes something that the player has.
class RewardService {
public:
    RewardService(KingdomDataRepository& kingdom, HardCurrencyService& diamonds, const InventoryService& inventory,
                  PremiumTimeService& premium, SilentSaveHandler* saver);

    /// Gives everything that the reward holds, then tells `OnRewardClaimed`.
    void ClaimReward(const RewardConfig& reward) const;
    /// Whether the game can give all of it, and the player use it.
    static bool CanClaim(const RewardConfig& reward);
    /// Nothing for an amount of 0 or less. Throws for a kind that it cannot give.
    void ClaimReward(RewardType type, double amount) const;

    Event<> OnRewardClaimed;

private:
    KingdomData& _kingdom;
    const HardCurrencyService& _diamonds;
    const InventoryService& _inventory;
    PremiumTimeService& _premium;
};

}
