#pragma once

#include "core/configuration/RewardConfig.h"
#include "engine/events/Listener.h"

#include <vector>

namespace Quillmere {

class BossTownData;
class BossTownDataRepository;
class ConfigService;
class KingdomData;
class KingdomDataRepository;
class ProducerService;
class RewardService;
class TownData;
class TownService;
class TownTemplateRepository;
struct CheatSettings;

/// The rules of the boss towns' runs: their start and end, their duration, and their rewards.
class BossTownService : public Listener {
public:
    BossTownService(BossTownDataRepository& bossTowns, const ConfigService& config,
                    const TownTemplateRepository& templates, const TownService& towns, const ProducerService& producers,
                    RewardService& rewards, KingdomDataRepository& kingdom, const CheatSettings* cheats);

    /// None for an ordinary town.
    BossTownData* GetBossTownData(const TownData& town) const;
    /// All boss towns of the kingdom, built or not.
    std::vector<TownData*> GetBossTowns() const;

    void StartBossTown(BossTownData& bossTown) const;
    /// Ends the run and resets the town to its initial state. Ordinary towns are ignored.
    void ResetBossTown(TownData& town) const;

    /// Extends the run, or the next one when none is running.
    void AddBossTownTime(BossTownData& bossTown, double secondsToAdd) const;
    /// Extends the run of the open boss town.
    void AddBossTownTimeToCurrentTown(double secondsToAdd) const;

    /// Throws when the level has no reward, or when it was claimed in this run.
    RewardConfig ClaimBossTownReward(BossTownData& bossTown, int level) const;
    /// Grants the repeating reward, and sets the level of the next one. The caller must have checked the level.
    RewardConfig ClaimInfiniteBossTownReward(BossTownData& bossTown, int level) const;
    /// The number of levels between two repeating rewards, at least 1.
    int RepeatingRewardStep(const BossTownData& bossTown) const;
    void UnlockNextSetting(BossTownData& bossTown) const;
    /// Unlocks a region that was won in a run that is over, but was not collected.
    void UnlockWonSetting(BossTownData& bossTown) const;
    /// Whether the next region has been won but is not unlocked yet.
    bool NextSettingWaits(const BossTownData& bossTown) const;
    /// The largest share of its income that a neighbour loses when the town is reset and gives no trade bonus.
    double NeighboursLoss(const BossTownData& bossTown) const;
    /// The number of rewards that can be claimed now: those of levels, the repeating ones, and the next region.
    int CountRewardsToClaim(const BossTownData& bossTown) const;

private:
    BossTownDataRepository& _bossTowns;
    const ConfigService& _config;
    const TownTemplateRepository& _templates;
    const TownService& _towns;
    const ProducerService& _producers;
    const RewardService& _rewards;
    KingdomData& _kingdom;
    const CheatSettings* _cheats;
};

}
