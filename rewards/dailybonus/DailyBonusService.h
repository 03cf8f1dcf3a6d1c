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

/// Makes cards that hold a reward for every day, and gives the rewards.
class DailyBonusService {
public:
    using Card = DailyBonusData::Card;

    DailyBonusService(const ConfigService& config, const DailyBonusCardTemplate& card, const RewardService& rewards,
                      Random& random, const CheatSettings* cheats)
        : _config(config), _template(card), _rewards(rewards), _random(random), _cheats(cheats) {}

    /// The caller keeps them.
    Card CreateMonthlyDailyBonusCardData() const { return createCard(true); }
    Card CreateBoughtDailyBonusCardData() const { return createCard(false); }

    /// In one go: listeners hear of it once.
    void AddBoughtDailyBonusCardDatas(DailyBonusData& data, int amount) const;
    /// Only cards that were bought can be thrown away.
    void Remove(const Card& card, DailyBonusData& data) const;

    /// Gives the reward whose turn it is. False when there is none any more.
    bool Claim(DailyBonusCardData& card) const;
    /// Diamonds for having the next reward today.
    double PriceOfReward() const;
    /// The player has paid for not waiting until tomorrow, and for seeing what there is.
    void BuyReward(DailyBonusCardData& card, int index) const;

    static bool IsCompleted(const DailyBonusCardData& card) {
        return card.RewardsClaimedAmount >= int(card.Rewards.size());
    }
    /// It gives nothing any more, today or later.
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
