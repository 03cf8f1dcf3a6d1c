#pragma once

#include "engine/scene/Component.h"
#include "ui/flights/UIActionsRepository.h"

namespace Quillmere {

class CurrencyFormattingService;
class HeldCounters;
class KingdomData;
class KingdomDataRepository;
class TownData;

/// The stock of one currency: of the open town, or of the whole kingdom. It blinks when the stock changes, and when a
/// flight of that currency arrives.
class CurrencyDisplay : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::CurrencyDisplay::Stock stock MEMBER _stock)
    Q_PROPERTY(QString amount MEMBER _amount NOTIFY amountChanged)
public:
    enum Stock { Money, Workers, Diamonds, BuildingMaterial };
    Q_ENUM(Stock)

    void Construct(TownData* town, KingdomDataRepository& kingdom, const CurrencyFormattingService& format,
                   UIActionsRepository& actions, HeldCounters& counters);

signals:
    void amountChanged();
    void blink();

protected:
    INJECT(CurrencyDisplay)
    void enabled() override;
    void started() override;
    void disabled() override;

private:
    struct Description;
    const Description& description() const;

    double held() const;
    void follow();
    void show();
    void answer() { emit blink(); }

    TownData* _town = nullptr;
    KingdomData* _kingdom = nullptr;
    const CurrencyFormattingService* _format = nullptr;
    UIActionsRepository* _actions = nullptr;
    HeldCounters* _counters = nullptr;
    Stock _stock = Money;
    QString _amount;
};

}
