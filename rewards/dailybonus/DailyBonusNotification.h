#pragma once

#include "engine/scene/Component.h"
#include "rewards/dailybonus/DailyBonusChecker.h"

namespace Quillmere {

/// Tells a menu that a reward waits on one of the cards.
class DailyBonusNotification : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool waiting MEMBER _waiting NOTIFY waitingChanged)
public:
    void Construct(DailyBonusChecker& checker) {
        _checker = &checker;
        _checker->OnRewardWaitingChange.add(this, &DailyBonusNotification::update);
        update();
    }

signals:
    void waitingChanged();

protected:
    INJECT(DailyBonusNotification)

private:
    void update() {
        _waiting = _checker->IsRewardWaiting();
        emit waitingChanged();
    }

    DailyBonusChecker* _checker = nullptr;
    bool _waiting = false;
};

}
