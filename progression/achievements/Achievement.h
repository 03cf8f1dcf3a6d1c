#pragma once

#include "engine/events/Event.h"

#include <QString>

namespace Quillmere {

struct AchievementConfig;
struct AchievementData;

/// One level of a goal: what has to be reached, and the diamonds for it. Its record is saved with the player.
class Achievement {
public:
    Achievement(const QString& id, int level, const AchievementConfig& config, AchievementData& data);

    const QString& Id() const { return _id; }
    int Level() const { return _level; }
    double Max() const { return _max; }
    double Reward() const { return _reward; }

    double Current() const;
    /// From 0 to 1.
    double PercentCompleted() const;
    bool Completed() const;
    bool Claimed() const;

    /// Sets the progress, which never decreases and is bounded by the goal.
    void ReportProgress(double value);
    void Increment(double amount);
    /// Marks the reward as claimed. Returns false when the achievement is not completed or was claimed before.
    bool Claim();

    Event<> OnProgressUpdate;

private:
    void setProgress(double value);

    const QString _id;
    const int _level;
    const double _max;
    const double _reward;
    AchievementData& _data;
};

}
