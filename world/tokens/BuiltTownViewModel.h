#pragma once

#include "world/tokens/TownTokenViewModel.h"

namespace Quillmere {

class TownNavigationHandler;

/// A town on the map. Tapping it opens it.
class BuiltTownViewModel : public TownTokenViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int level MEMBER _level NOTIFY changed)
    /// The bonus that other towns add to the town's income.
    Q_PROPERTY(QString tradeBonus MEMBER _tradeBonus NOTIFY changed)
public:
    void Construct(const Services& services, TownNavigationHandler& navigation);

    void SetTownData(TownData& town) override;

signals:
    void changed();

protected:
    INJECT(BuiltTownViewModel)
    void act() override;

private:
    void update();

    TownNavigationHandler* _navigation = nullptr;
    int _level = 0;
    QString _tradeBonus;
};

}
