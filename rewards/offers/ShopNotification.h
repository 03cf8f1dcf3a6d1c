#pragma once

#include "core/kinds/PaymentPackage.h"
#include "engine/scene/Component.h"

#include <QQuickItem>

namespace Quillmere {

class BuyProducerUpgradeService;
class CurrencyExchangeService;
class CurrencyFormattingService;
class Input;
class KingdomDataRepository;
class ProducerData;
class TimeFormattingService;
class TownData;
struct UserData;

/// The small offer in a town: diamonds for what a refused purchase lacked, or a package of the shop.
class ShopNotification : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double displayTime MEMBER _displayTime)
    /// A press beside this item hides the offer, unless it is on the button that brought it.
    Q_PROPERTY(QQuickItem* panel MEMBER _panel)
    Q_PROPERTY(bool displayed MEMBER _displayed NOTIFY changed)
    Q_PROPERTY(Quillmere::ShopNotification::ContentType type MEMBER _type NOTIFY changed)
    /// The money or the workers that the town lacks.
    Q_PROPERTY(QString missing MEMBER _missing NOTIFY changed)
    /// Until the town has earned the money.
    Q_PROPERTY(QString time MEMBER _time NOTIFY changed)
    /// Diamonds. 0 when there is nothing to sell, as in a town that earns nothing.
    Q_PROPERTY(double costs MEMBER _costs NOTIFY changed)
    Q_PROPERTY(Quillmere::PaymentPackage promoted MEMBER _promoted NOTIFY changed)
public:
    enum ContentType {
        BuildProducerWithDiamonds = 0,
        BuyProducerOutputLevelWithDiamonds = 1,
        BuyProducerWorkerLevelWithDiamonds = 2,
        ShopStartPackage = 3,
    };
    Q_ENUM(ContentType)

    void Construct(TownData& town, KingdomDataRepository& kingdom, const BuyProducerUpgradeService& upgrades,
                   const CurrencyExchangeService& exchange, const CurrencyFormattingService& format,
                   const TimeFormattingService& timeFormat, const Input& input);

    /// These are about the selected producer, and take the button that refused the purchase.
    Q_INVOKABLE void HandleNotEnoughMoneyForBuildingProducer(QQuickItem* button) {
        offer(BuildProducerWithDiamonds, button);
    }
    Q_INVOKABLE void HandleNotEnoughMoneyForOutputUpgrade(QQuickItem* button) {
        offer(BuyProducerOutputLevelWithDiamonds, button);
    }
    Q_INVOKABLE void HandleNotEnoughWorkersForWorkerUpgrade(QQuickItem* button) {
        offer(BuyProducerWorkerLevelWithDiamonds, button);
    }

    /// What its own button does: hides it, or shows the package.
    Q_INVOKABLE void toggle(QQuickItem* button);
    Q_INVOKABLE void hide();
    /// The player has paid `costs`.
    Q_INVOKABLE void paid();

signals:
    void changed();

protected:
    INJECT(ShopNotification)
    void frame(double seconds) override;

private:
    void offer(ContentType type, QQuickItem* button);
    void show(ContentType type, QQuickItem* button);
    void updateOffer();
    bool isPressedOutside() const;

    const TownData* _town = nullptr;
    const UserData* _user = nullptr;
    const BuyProducerUpgradeService* _upgrades = nullptr;
    const CurrencyExchangeService* _exchange = nullptr;
    const CurrencyFormattingService* _format = nullptr;
    const TimeFormattingService* _timeFormat = nullptr;
    const Input* _input = nullptr;
    QQuickItem* _panel = nullptr;
    double _displayTime = 8;
    double _remainingTime = 0;
    bool _displayed = false;
    ContentType _type = ShopStartPackage;
    ProducerData* _producer = nullptr;
    QPointer<QQuickItem> _triggerButton;
    QString _missing;
    QString _time;
    double _costs = 0;
    PaymentPackage _promoted = PaymentPackage::Unset;
};

}
