#pragma once

#include "core/kinds/BossTownType.h"
#include "core/observable/Observable.h"
#include "core/time/TimeSyncService.h"
#include "engine/data/Members.h"

namespace Quillmere {

/// A boss town, which is played in runs that end at a fixed time.
class BossTownData : public ObservableObject {
public:
    static constexpr RecordLayout Layout{"BossTownData", 5};
    struct ObservableOptions {
        static inline const QString HighestLevelReached = QStringLiteral("HighestLevelReached");
        static inline const QString RewardClaimedChange = QStringLiteral("RewardClaimedChange");
        static inline const QString TimeOfReset = QStringLiteral("TimeOfReset");
        static inline const QString NextSettingUnlocked = QStringLiteral("NextSettingUnlocked");
        static inline const QString ReadyForReset = QStringLiteral("ReadyForReset");
        static inline const QString Active = QStringLiteral("Active");
        static inline const QString CurrentBossTownLevel = QStringLiteral("CurrentBossTownLevel");
        static inline const QString RewardsToClaim = QStringLiteral("rewardsToClaim");
        static inline const QString TimeForNextSessionInSeconds = QStringLiteral("TimeForNextSessionInSeconds");
        static inline const QString CurrentInfinitRewardLevelCondition =
            QStringLiteral("CurrentInfinitRewardLevelCondition");
        static inline const QString RegionUnlockAnimationPlayed = QStringLiteral("RegionUnlockAnimationPlayed");
    };

    /// An empty record, to be filled from its stored form.
    BossTownData() { AddObservableOption(ObservableOptions::RewardClaimedChange); }
    /// A town that was never played.
    explicit BossTownData(Quillmere::BossTownType type);

    Quillmere::BossTownType BossTownType = Quillmere::BossTownType::Unset;
    /// The highest level of all runs; -1 before the first run.
    Observable<int> HighestLevelReached{this, ObservableOptions::HighestLevelReached};
    Observable<int> CurrentBossTownLevel{this, ObservableOptions::CurrentBossTownLevel};

    /// Whether a run is in progress.
    Observable<bool> Active{this, ObservableOptions::Active};
    Observable<DateTime> TimeOfReset{this, ObservableOptions::TimeOfReset};
    /// Whether the run's time is over and the town waits for its reset.
    Observable<bool> ReadyForReset{this, ObservableOptions::ReadyForReset};
    /// The length of the next run; -1 until it is read from the configuration.
    Observable<double> TimeForNextSessionInSeconds{this, ObservableOptions::TimeForNextSessionInSeconds, -1};

    /// The levels whose reward was taken in this run.
    const std::vector<int>& RewardClaimedOfLevel() const { return _rewardClaimedOfLevel; }
    bool IsRewardOfLevelClaimed(int level) const;
    void SetRewardClaimedOfLevel(int level);
    void ResetRewardClaimed();
    Observable<int> RewardsToClaim{this, ObservableOptions::RewardsToClaim};
    /// The level of the next repeating reward; -1 until it is read from the configuration.
    Observable<int> CurrentInfinitRewardLevelCondition{this, ObservableOptions::CurrentInfinitRewardLevelCondition, -1};

    /// Whether the region behind this town is unlocked.
    Observable<bool> NextSettingUnlocked{this, ObservableOptions::NextSettingUnlocked};
    Observable<bool> RegionUnlockAnimationPlayed{this, ObservableOptions::RegionUnlockAnimationPlayed};

    void describe(Members& members);

private:
    std::vector<int> _rewardClaimedOfLevel;
};

}
