#pragma once

#include "core/configuration/BonusConfig.h"
#include "core/kinds/DailyBonusRewardType.h"
#include "state/features/DailyBonusData.h"

namespace Quillmere {

class ConfigService;
class Random;
class RewardService;
struct CheatSettings;
struct DailyBonusCardTemplate;

/// Makes the daily bonus cards, and grants their rewards.
class DailyBonusService {
public:
    using Card = DailyBonusData::Card;

    DailyBonusService(const ConfigService& config, const DailyBonusCardTemplate& card, const RewardService& rewards,
                      Random& random, const CheatSettings* cheats)
        : _config(config), _template(card), _rewards(rewards), _random(random), _cheats(cheats) {}

    /// These functions return a new card, which the caller must add to the record.
    Card CreateMonthlyDailyBonusCardData() const { return createCard(true); }
    Card CreateBoughtDailyBonusCardData() const { return createCard(false); }

    /// Adds several cards at once, so that listeners are notified only once.
    void AddBoughtDailyBonusCardDatas(DailyBonusData& data, int amount) const;
    /// Removes a bought card. Monthly cards cannot be removed.
    void Remove(const Card& card, DailyBonusData& data) const;

    /// Grants the next reward of the card. Returns false when none is left.
    bool Claim(DailyBonusCardData& card) const;
    /// The price in diamonds for the next reward before its day.
    double PriceOfReward() const;
    /// Uncovers the reward and makes it claimable now, after the player has paid for it.
    void BuyReward(DailyBonusCardData& card, int index) const;

    static bool IsCompleted(const DailyBonusCardData& card) {
        return card.RewardsClaimedAmount >= int(card.Rewards.size());
    }
    /// Whether the card will give no further reward.
    static bool IsOver(const DailyBonusCardData& card) { return card.Expired || IsCompleted(card); }
    static bool IsRewardWaiting(const DailyBonusCardData& card) { return card.DailyBonusClaimable && !IsOver(card); }

private:
    Card createCard(bool monthly) const;
    const std::vector<DailyRewardConfig>& candidatesFor(DailyBonusRewardType slot) const;
    std::shared_ptr<const RewardConfig> draw(DailyBonusRewardType slot) const;
    bool areCheatsEnabled() const;

    const ConfigService& _config;
    const DailyBonusCardTemplate& _template;
    const RewardService& _rewards;
    Random& _random;
    const CheatSettings* _cheats;
};

}
