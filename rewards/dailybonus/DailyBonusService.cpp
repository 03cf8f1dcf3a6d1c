#include "rewards/dailybonus/DailyBonusService.h"

#include "core/cheats/CheatSettings.h"
#include "core/templates/FeatureTemplates.h"
#include "core/time/TimeSyncService.h"
#include "engine/random/Random.h"
#include "rewards/granting/RewardService.h"
#include "state/ConfigService.h"

#include <cmath>
#include <stdexcept>

namespace Quillmere {

namespace {

DateTime startOfTomorrow() { return DateTime(TimeSyncService::Instance().Today().addDays(1).startOfDay()); }

}

bool DailyBonusService::areCheatsEnabled() const { return _cheats && _cheats->CheatsEnabled; }

DailyBonusService::Card DailyBonusService::createCard(bool monthly) const {
    DailyRewards rewards;
    std::vector<int> hidden;
    for (const DailyBonusRewardType slot : _template.DailyBonusRewardTypes) {
        if (slot == DailyBonusRewardType::SmallHidden || slot == DailyBonusRewardType::MediumHidden)
            hidden.push_back(int(rewards.size()));
        rewards.push_back(draw(slot));
    }
    const DateTime now = TimeSyncService::Instance().Now();
    const double life = areCheatsEnabled() ? 300 : _config.DailyBonusCardLifePeriodInSeconds();
    return std::make_shared<DailyBonusCardData>(now, now.addSeconds(life), std::move(rewards), monthly,
                                                std::move(hidden));
}

const std::vector<DailyRewardConfig>& DailyBonusService::candidatesFor(DailyBonusRewardType slot) const {
    switch (slot) {
    case DailyBonusRewardType::SmallRevealed:
        return _config.DailyBonusSmallRevealedRewards();
    case DailyBonusRewardType::SmallHidden:
        return _config.DailyBonusSmallHiddenRewards();
    case DailyBonusRewardType::MediumRevealed:
        return _config.DailyBonusMediumRevealedRewards();
    case DailyBonusRewardType::MediumHidden:
        return _config.DailyBonusMediumHiddenRewards();
    case DailyBonusRewardType::LargeRevealed:
        return _config.DailyBonusLargeRewards();
    case DailyBonusRewardType::Unset:
        break;
    }
    throw std::invalid_argument("The DailyBonusRewardType " + enumName(slot).toStdString() +
                                " is not handled by chooseDailyRewardConfigs()");
}

/// Draws a reward, weighted by frequency. The first one also wins when the random number is 0.
std::shared_ptr<const RewardConfig> DailyBonusService::draw(DailyBonusRewardType slot) const {
    const std::vector<DailyRewardConfig>& candidates = candidatesFor(slot);
    int sum = 0;
    for (const DailyRewardConfig& candidate : candidates)
        sum += candidate.frequency;
    int lot = _random.whole(0, sum);
    for (const DailyRewardConfig& candidate : candidates)
        if ((lot -= candidate.frequency) <= 0) return std::make_shared<RewardConfig>(candidate.reward);
    return std::make_shared<RewardConfig>();
}

void DailyBonusService::AddBoughtDailyBonusCardDatas(DailyBonusData& data, int amount) const {
    DailyBonusData::Cards cards;
    for (int i = 0; i < amount; ++i)
        cards.push_back(CreateBoughtDailyBonusCardData());
    data.AddBoughtBonusCards(cards);
}

void DailyBonusService::Remove(const Card& card, DailyBonusData& data) const {
    if (std::ranges::count(data.BoughtDailyBonusCards(), card)) data.RemoveBoughtBonusCards({card});
}

bool DailyBonusService::Claim(DailyBonusCardData& card) const {
    if (IsOver(card)) return false;
    _rewards.ClaimReward(*card.Rewards[card.RewardsClaimedAmount]);
    card.DailyBonusClaimable = false;
    card.NextRewardOn = areCheatsEnabled() ? TimeSyncService::Instance().Now().addSeconds(3) : startOfTomorrow();
    card.RewardsClaimedAmount += 1;
    return true;
}

double DailyBonusService::PriceOfReward() const { return std::floor(_config.BuyDailyBonusRewardDiamondCosts()); }

/// Also moves the date into the past, so that the player can claim the reward later or after a restart.
void DailyBonusService::BuyReward(DailyBonusCardData& card, int index) const {
    card.NextRewardOn = TimeSyncService::Instance().Now() - std::chrono::seconds(1);
    card.RemoveIndecesOfHiddenRewards(index);
    card.DailyBonusClaimable = true;
}

}
