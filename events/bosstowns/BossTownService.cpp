/*
 * Drives the timed runs of boss towns and hands out their rewards. A town is matched with its
 * record through the template of its location, and that record carries the state between calls:
 * the end of the run, the claims and the level of the next repeating reward. Starting a run sets
 * its end from the stored duration, and the reset puts town and record back. The highest level
 * survives, so a region won in a run can still be unlocked later.
 */
#include "events/bosstowns/BossTownService.h"

#include "core/cheats/CheatSettings.h"
#include "core/templates/TemplateRepositories.h"
#include "engine/device/Log.h"
#include "production/chains/TradeNetworkData.h"
#include "production/model/ProducerService.h"
#include "production/model/TownService.h"
#include "rewards/granting/RewardService.h"
#include "state/ConfigService.h"
#include "state/features/BossTownDataRepository.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <algorithm>
#include <stdexcept>

namespace Quillmere {
namespace {

constexpr double SecondsOfRunsForDevelopers = 180;

}

BossTownService::BossTownService(BossTownDataRepository& bossTowns, const ConfigService& config,
                                 const TownTemplateRepository& templates, const TownService& towns,
                                 const ProducerService& producers, RewardService& rewards,
                                 KingdomDataRepository& kingdom, const CheatSettings* cheats)
    : _bossTowns(bossTowns),
      _config(config),
      _templates(templates),
      _towns(towns),
      _producers(producers),
      _rewards(rewards),
      _kingdom(kingdom.Data()),
      _cheats(cheats) {
    rewards.OnBossTownTimeGranted.add(this, &BossTownService::AddBossTownTimeToCurrentTown);
}

BossTownData* BossTownService::GetBossTownData(const TownData& town) const {
    const TownTemplate* found = _templates.GetTemplateOfLocation(town.LocationID);
    if (!found || found->BossTownType == BossTownType::Unset) return nullptr;
    return &_bossTowns.Data().GetBossTownData(found->BossTownType);
}

std::vector<TownData*> BossTownService::GetBossTowns() const {
    std::vector<TownData*> towns = _kingdom.GetTownDatas();
    std::erase_if(towns, [this](const TownData* town) { return !GetBossTownData(*town); });
    return towns;
}

// The duration is left as it is, since the countdown divides the remaining time by it.
void BossTownService::StartBossTown(BossTownData& bossTown) const {
    bossTown.TimeOfReset = TimeSyncService::Instance().Now().addSeconds(bossTown.TimeForNextSessionInSeconds);
    bossTown.Active = true;
    bossTown.ReadyForReset = false;
}

// The duration is read from the config again, which drops added time: a run extended from 3 to 4
// days is followed by one of 3. HighestLevelReached and NextSettingUnlocked are not written here,
// so NextSettingWaits still sees a region that was won.
void BossTownService::ResetBossTown(TownData& town) const {
    BossTownData* bossTown = GetBossTownData(town);
    if (!bossTown) return;
    for (ProducerData* producer : town.GetProducerDatas())
        _producers.Reset(*producer);
    _towns.Reset(town);
    *town.CameraSaveData = {};
    bossTown->ResetRewardClaimed();
    bossTown->Active = false;
    const BossTownType type = bossTown->BossTownType;
    bossTown->TimeForNextSessionInSeconds =
        _cheats && _cheats->CheatsEnabled ? SecondsOfRunsForDevelopers : _config.BossTownTimer(type);
    bossTown->CurrentInfinitRewardLevelCondition = _config.BossTownInfiniteRewardMinLevel(type);
}

void BossTownService::AddBossTownTime(BossTownData& bossTown, double secondsToAdd) const {
    // If the run's time is over but the town is not reset yet, the whole additional time still counts.
    const DateTime end = std::max(bossTown.TimeOfReset.get(), TimeSyncService::Instance().Now());
    // In a run both values grow together, to keep the share of the remaining time right: 2 of 3
    // days plus one become 3 of 4. Without a run only the next duration grows.
    if (bossTown.Active) bossTown.TimeOfReset = end.addSeconds(secondsToAdd);
    bossTown.TimeForNextSessionInSeconds += secondsToAdd;
}

void BossTownService::AddBossTownTimeToCurrentTown(double secondsToAdd) const {
    const TownData* town = _kingdom.LoadedScenesData->CurrentTown;
    if (!town) return Log::error("There is no current town. Can't add additional boss town days.");
    if (BossTownData* bossTown = GetBossTownData(*town)) return AddBossTownTime(*bossTown, secondsToAdd);
    Log::error(QStringLiteral("The town with localtion ID %1 is no boss town.").arg(town->LocationID));
}

// The lambda refuse always throws, so found is not null after the second check. Whether the town
// has reached the level is not compared here; that is up to the caller.
RewardConfig BossTownService::ClaimBossTownReward(BossTownData& bossTown, int level) const {
    const auto refuse = [level](const char* message) {
        throw std::invalid_argument(QString(message).arg(level).toStdString());
    };
    if (bossTown.IsRewardOfLevelClaimed(level)) refuse("The reward for boss town level %1 has already been claimed!");
    const RewardConfig* found = _config.BossTownReward(bossTown.BossTownType, level);
    if (!found) refuse("There is no reward for level %1");
    const RewardConfig reward = *found;
    // The reward is granted first: if that throws, it stays claimable.
    _rewards.ClaimReward(reward);
    bossTown.SetRewardClaimedOfLevel(level);
    return reward;
}

RewardConfig BossTownService::ClaimInfiniteBossTownReward(BossTownData& bossTown, int level) const {
    const RewardConfig reward = _config.BossTownInfiniteReward(bossTown.BossTownType);
    _rewards.ClaimReward(reward);
    // If this level also has a reward of its own, the mark "claimed" is reserved for that one.
    if (!_config.BossTownReward(bossTown.BossTownType, level)) bossTown.SetRewardClaimedOfLevel(level);
    bossTown.CurrentInfinitRewardLevelCondition = level + RepeatingRewardStep(bossTown);
    return reward;
}

int BossTownService::RepeatingRewardStep(const BossTownData& bossTown) const {
    // A configured step of 0 would divide by zero in CountRewardsToClaim and offer the same level
    // again after each claim.
    return std::max(1, _config.BossTownInfiniteRewardLevelStep(bossTown.BossTownType));
}

void BossTownService::UnlockNextSetting(BossTownData& bossTown) const { bossTown.NextSettingUnlocked = true; }

void BossTownService::UnlockWonSetting(BossTownData& bossTown) const {
    if (!bossTown.Active && NextSettingWaits(bossTown)) UnlockNextSetting(bossTown);
}

// A negative level means that there is no region to win. The highest level counts rather than the
// current one, because the latter falls back to 0 with the reset.
bool BossTownService::NextSettingWaits(const BossTownData& bossTown) const {
    const int level = _config.BossTownUnlockRegionLevel(bossTown.BossTownType);
    return !bossTown.NextSettingUnlocked && level >= 0 && bossTown.HighestLevelReached >= level;
}

// Takes the largest loss among the enabled roads, not their sum, since the result is about a
// single neighbour. A road bonus of 0.5 to a town whose bonuses are 0.5 in all gives 0.5 / 1.5, a
// third of its income. Without such roads the result is 0.
double BossTownService::NeighboursLoss(const BossTownData& bossTown) const {
    double loss = 0;
    for (const TownData* town : GetBossTowns()) {
        if (GetBossTownData(*town) != &bossTown) continue;
        for (const TradeRoadData* road : _kingdom.TradeNetwork->GetOutputRoads(town->LocationID))
            if (road->Enabled) loss = std::max(loss, road->TradeBonus / (1. + road->EndTown.TradeBonusFromOtherTowns));
    }
    return loss;
}

int BossTownService::CountRewardsToClaim(const BossTownData& bossTown) const {
    const int reached = bossTown.CurrentBossTownLevel;
    int count = NextSettingWaits(bossTown);
    for (const auto& [level, reward] : _config.BossTownRewards(bossTown.BossTownType))
        count += level <= reached && !bossTown.IsRewardOfLevelClaimed(level);
    const int aboveNext = reached - bossTown.CurrentInfinitRewardLevelCondition;
    // A negative distance has to be caught first, because -1 / 2 rounds to 0 and would count one
    // reward too many. At level 20, with 18 next and a step of 2, there are 1 + 2 / 2 = 2
    // repeating rewards.
    return aboveNext < 0 ? count : count + 1 + aboveNext / RepeatingRewardStep(bossTown);
}

}
