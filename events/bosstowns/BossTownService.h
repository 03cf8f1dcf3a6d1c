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

/// The runs of the boss towns: how they begin and end, how long they take, and what they pay.
class BossTownService : public Listener {
public:
    BossTownService(BossTownDataRepository& bossTowns, const ConfigService& config,
                    const TownTemplateRepository& templates, const TownService& towns, const ProducerService& producers,
                    RewardService& rewards, KingdomDataRepository& kingdom, const CheatSettings* cheats);

    /// None for an ordinary town.
    BossTownData* GetBossTownData(const TownData& town) const;
    /// All of the kingdom, built or not.
    std::vector<TownData*> GetBossTowns() const;

    void StartBossTown(BossTownData& bossTown) const;
    /// Ends the run: the town is as it was at its start. A region that was won opens now, if the player has not opened
    /// it. Ordinary towns are left alone.
    void ResetBossTown(TownData& town) const;

    /// The run lasts longer, or the next one when there is none.
    void AddBossTownTime(BossTownData& bossTown, double secondsToAdd) const;
    /// Gives more time to the boss town that is open.
    void AddBossTownTimeToCurrentTown(double secondsToAdd) const;

    /// Throws when the level pays nothing, or has paid in this run.
    RewardConfig ClaimBossTownReward(BossTownData& bossTown, int level) const;
    /// Pays, and moves on to the next level that does. Whoever calls this has checked the level.
    RewardConfig ClaimInfiniteBossTownReward(BossTownData& bossTown, int level) const;
    /// How many levels lie between two repeating rewards: at least one.
    int RepeatingRewardStep(const BossTownData& bossTown) const;
    void UnlockNextSetting(BossTownData& bossTown) const;
    /// The next region has been won and is still closed.
    bool NextSettingWaits(const BossTownData& bossTown) const;
    /// The share of its income that a neighbour loses at most when the town starts over and trades nothing.
    double NeighboursLoss(const BossTownData& bossTown) const;
    /// All that the player can collect now: the rewards of levels, the repeating ones, and the next region.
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
