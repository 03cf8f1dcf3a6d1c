#pragma once

#include "engine/scene/Component.h"

#include <QStringList>

namespace Quillmere {

class Achievements;

/// All goals of the game at a glance.
class UIAchievements : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// One for each goal, in their order.
    Q_PROPERTY(QStringList ids MEMBER _ids NOTIFY changed)
    /// Levels that were reached, and all there are.
    Q_PROPERTY(int completed MEMBER _completed NOTIFY changed)
    Q_PROPERTY(int count MEMBER _count NOTIFY changed)
    /// A reward waits to be claimed.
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
