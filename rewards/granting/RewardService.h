#pragma once

#include "core/configuration/RewardConfig.h"
#include "engine/events/Event.h"

namespace Quillmere {

class BluePrintDropService;
class BluePrintService;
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
                  PremiumTimeService& premium, const BluePrintDropService& drops, const BluePrintService& bluePrints,
                  SilentSaveHandler* saver);

    /// Gives everything that the reward holds, then tells `OnRewardClaimed`.
    void ClaimReward(const RewardConfig& reward) const;
    /// Nothing for an amount of 0 or less. Throws for a kind that it cannot give.
    void ClaimReward(RewardType type, double amount) const;

    Event<> OnRewardClaimed;

private:
    void grantBluePrintParts(int count) const;

    KingdomData& _kingdom;
    const HardCurrencyService& _diamonds;
    const InventoryService& _inventory;
    PremiumTimeService& _premium;
    const BluePrintDropService& _drops;
    const BluePrintService& _bluePrints;
};

}
