#pragma once

#include "rewards/offers/ShopNotification.h"

namespace Quillmere {

class BuyProducerUpgradeService;
class CurrencyExchangeService;
class CurrencyFormattingService;
class ProducerData;
class TimeFormattingService;

/// The missing money or workers for a refused purchase, and their price in diamonds.
class PurchaseShortage : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::ShopNotification::ContentType type MEMBER _type)
    Q_PROPERTY(Quillmere::ProducerType producer MEMBER _producer)
    /// The missing amount of money or workers.
    Q_PROPERTY(QString missing MEMBER _missing NOTIFY changed)
    /// The time until the town has earned the money.
    Q_PROPERTY(QString time MEMBER _time NOTIFY changed)
    /// The price; 0 when nothing can be sold, as in a town without income.
    Q_PROPERTY(double costs MEMBER _costs NOTIFY changed)
public:
    void Construct(TownData& town, const BuyProducerUpgradeService& upgrades, const CurrencyExchangeService& exchange,
                   const CurrencyFormattingService& format, const TimeFormattingService& timeFormat);

    /// Called when the player has paid `costs`.
    Q_INVOKABLE void paid();

signals:
    void changed();
    /// Emitted when nothing is missing any more.
    void over();

protected:
    INJECT(PurchaseShortage)
    void started() override { update(); }
    /// Updates the price in every frame, since a boss town is reset without an event.
    void frame(double) override { update(); }

private:
    void update();
    double lackOfMoney(const ProducerData& producer);
    double lackOfWorkers(const ProducerData& producer);

    const TownData* _town = nullptr;
    const BuyProducerUpgradeService* _upgrades = nullptr;
    const CurrencyExchangeService* _exchange = nullptr;
    const CurrencyFormattingService* _format = nullptr;
    const TimeFormattingService* _timeFormat = nullptr;
    ShopNotification::ContentType _type = ShopNotification::BuildProducerWithDiamonds;
    ProducerType _producer = ProducerType::Undefined;
    QString _missing;
    QString _time;
    double _costs = 0;
};

}
