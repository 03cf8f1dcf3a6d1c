#pragma once

#include "engine/scene/Component.h"

#include <QStringList>

namespace Quillmere {

class Achievements;

/// A summary of all goals of the game.
class UIAchievements : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The ids of the goals in their order.
    Q_PROPERTY(QStringList ids MEMBER _ids NOTIFY changed)
    /// The number of reached levels, and of all levels.
    Q_PROPERTY(int completed MEMBER _completed NOTIFY changed)
    Q_PROPERTY(int count MEMBER _count NOTIFY changed)
    /// Whether a reward can be claimed.
    Q_PROPERTY(bool claimable MEMBER _claimable NOTIFY changed)
public:
    void Construct(Achievements& achievements);

signals:
    void changed();

protected:
    INJECT(UIAchievements)

private:
    void update();

    const Achievements* _achievements = nullptr;
    QStringList _ids;
    int _completed = 0;
    int _count = 0;
    bool _claimable = false;
};

}
