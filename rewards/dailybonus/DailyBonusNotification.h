#pragma once

#include "engine/scene/Component.h"
#include "rewards/dailybonus/DailyBonusChecker.h"

namespace Quillmere {

/// Tells a menu about the player's daily bonus cards.
class DailyBonusNotification : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// Whether a reward can be claimed on one of them.
    Q_PROPERTY(bool waiting MEMBER _waiting NOTIFY changed)
    /// Whether the player has bought cards.
    Q_PROPERTY(bool owned MEMBER _owned NOTIFY changed)
public:
    void Construct(DailyBonusChecker& checker, DailyBonusDataRepository& dailyBonus) {
        using Options = DailyBonusData::ObservableOptions;
        _checker = &checker;
        _dailyBonus = &dailyBonus.Data();
        _checker->OnRewardWaitingChange.add(this, &DailyBonusNotification::update);
        for (const QString& option : {Options::BoughtDailyBonusCardAdded, Options::BoughtDailyBonusCardRemoved})
            _dailyBonus->addObserver(option, this, &DailyBonusNotification::update);
        update();
    }

signals:
    void changed();

protected:
    INJECT(DailyBonusNotification)

private:
    void update() {
        _waiting = _checker->IsRewardWaiting();
        _owned = !_dailyBonus->BoughtDailyBonusCards().empty();
        emit changed();
    }

    DailyBonusChecker* _checker = nullptr;
    DailyBonusData* _dailyBonus = nullptr;
    bool _waiting = false;
    bool _owned = false;
};

}
