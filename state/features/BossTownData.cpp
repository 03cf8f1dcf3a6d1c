/*
 * Keeps the claimed reward levels of a boss town and maps its record to and from storage,
 * including older layouts.
 */
#include "state/features/BossTownData.h"

#include "engine/data/OrderedMap.h"

#include <algorithm>

namespace Quillmere {

// Delegating to the default constructor registers the RewardClaimedChange option before any field
// is set.
BossTownData::BossTownData(Quillmere::BossTownType type) : BossTownData() {
    BossTownType = type;
    HighestLevelReached = -1;
    CurrentBossTownLevel = -1;
    TimeOfReset = TimeSyncService::Instance().Now();
}

bool BossTownData::IsRewardOfLevelClaimed(int level) const {
    return std::ranges::count(_rewardClaimedOfLevel, level) > 0;
}

void BossTownData::SetRewardClaimedOfLevel(int level) {
    // Claiming a level twice neither stores a duplicate nor notifies observers again.
    if (IsRewardOfLevelClaimed(level)) return;
    _rewardClaimedOfLevel.push_back(level);
    notifyObservers(ObservableOptions::RewardClaimedChange);
}

void BossTownData::ResetRewardClaimed() {
    _rewardClaimedOfLevel.clear();
    notifyObservers(ObservableOptions::RewardClaimedChange);
}

void BossTownData::describe(Members& members) {
    members("_bossTownType", BossTownType);
    members("_timeOfReset", TimeOfReset);
    members("_nextSettingUnlocked", NextSettingUnlocked);
    members("HighestLevelReached", HighestLevelReached);
    if (members.layout >= 2) {
        members("RewardClaimedOfLevel", _rewardClaimedOfLevel);
    } else {
        OrderedMap<int, bool> claimed;
        members("RewardClaimedOfLevel", claimed);
        for (const auto& [level, isClaimed] : claimed)
            _rewardClaimedOfLevel.push_back(level);
    }
    members("Active", Active);
    members("ReadyForReset", ReadyForReset);
    // Only layouts 1 and 2 hold the current level; reading a later one leaves the field as it was.
    if (members.layout < 3) members("CurrentBossTownLevel", CurrentBossTownLevel);
    if (members.layout >= 3) members("_timeForNextSessionInSeconds", TimeForNextSessionInSeconds);
    // Members added later are skipped for older records and keep their initial values. A record of
    // layout 3, for example, leaves this condition at -1.
    if (members.layout >= 4) members("CurrentInfinitRewardLevelCondition", CurrentInfinitRewardLevelCondition);
    if (members.layout >= 5) members("RegionUnlockAnimationPlayed", RegionUnlockAnimationPlayed);
}

}
