#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class Achievement;
class Achievements;
class CurrencyFormattingService;

/// One goal, at the level that the player works on or may claim.
class AchievementPanel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString iD MEMBER _id)
    Q_PROPERTY(int level MEMBER _level NOTIFY changed)
    /// The number of reached levels, including this one.
    Q_PROPERTY(int stars MEMBER _stars NOTIFY changed)
    Q_PROPERTY(bool completed MEMBER _completed NOTIFY changed)
    Q_PROPERTY(bool claimed MEMBER _claimed NOTIFY changed)
    /// From 0 to 1.
    Q_PROPERTY(double progress MEMBER _progress NOTIFY changed)
    Q_PROPERTY(QString current MEMBER _current NOTIFY changed)
    Q_PROPERTY(QString goal MEMBER _goal NOTIFY changed)
    Q_PROPERTY(double reward MEMBER _reward NOTIFY changed)
public:
    void Construct(Achievements& achievements, const CurrencyFormattingService& format);

    /// Claims the reward, and shows the next level.
    Q_INVOKABLE void claim();

signals:
    void changed();
    void rewarded(double diamonds);

protected:
    INJECT(AchievementPanel)

private:
    void Set(Achievement* achievement);
    void refresh();

    Achievements* _achievements = nullptr;
    const CurrencyFormattingService* _format = nullptr;
    Achievement* _currentAchievement = nullptr;
    Subscription _progressUpdates;

    QString _id;
    int _level = 1;
    int _stars = 0;
    bool _completed = false;
    bool _claimed = false;
    double _progress = 0;
    QString _current;
    QString _goal;
    double _reward = 0;
};

}
