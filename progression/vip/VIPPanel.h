#pragma once

#include "engine/scene/Component.h"

#include <QVariantList>

namespace Quillmere {

class VIPService;

/// The player's VIP level, and the ladder of all levels.
class VIPPanel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int level MEMBER _level NOTIFY changed)
    Q_PROPERTY(int points MEMBER _points NOTIFY changed)
    /// The levels. Each has its `level`, the necessary `points`, the `progress` towards it from 0 to 1, whether it is
    /// `reached`, and its `uses` a day by the names of their types.
    Q_PROPERTY(QVariantList ladder MEMBER _ladder NOTIFY changed)
public:
    void Construct(VIPService& vip);

signals:
    void changed();

protected:
    INJECT(VIPPanel)

private:
    void update();
    QVariantMap rungOf(int level) const;

    const VIPService* _vip = nullptr;
    int _level = 0;
    int _points = 0;
    QVariantList _ladder;
};

}
