#pragma once

#include "core/kinds/ProducerType.h"
#include "engine/scene/Component.h"

#include <QQuickItem>

namespace Quillmere {

class Input;
class TownData;

/// The small offer in a town: to buy what a refused purchase lacked for diamonds, or a package of the shop. It is
/// hidden after a while, or when the player presses elsewhere.
class ShopNotification : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double displayTime MEMBER _displayTime)
    /// A press beside this item hides the offer, unless it is on the button that brought it.
    Q_PROPERTY(QQuickItem* panel MEMBER _panel)
    Q_PROPERTY(bool displayed MEMBER _displayed NOTIFY changed)
    Q_PROPERTY(Quillmere::ShopNotification::ContentType type MEMBER _type NOTIFY changed)
    /// The producer whose purchase was refused.
    Q_PROPERTY(Quillmere::ProducerType producer MEMBER _producer NOTIFY changed)
public:
    enum ContentType {
        BuildProducerWithDiamonds = 0,
        BuyProducerOutputLevelWithDiamonds = 1,
        BuyProducerWorkerLevelWithDiamonds = 2,
        ShopStartPackage = 3,
    };
    Q_ENUM(ContentType)

    void Construct(TownData& town, const Input& input);

    /// These functions show an offer for the selected producer. `button` is the one that refused the purchase.
    Q_INVOKABLE void HandleNotEnoughMoneyForBuildingProducer(QQuickItem* button) {
        offer(BuildProducerWithDiamonds, button);
    }
    Q_INVOKABLE void HandleNotEnoughMoneyForOutputUpgrade(QQuickItem* button) {
        offer(BuyProducerOutputLevelWithDiamonds, button);
    }
    Q_INVOKABLE void HandleNotEnoughWorkersForWorkerUpgrade(QQuickItem* button) {
        offer(BuyProducerWorkerLevelWithDiamonds, button);
    }

    /// Called by the promotion button: hides the offer, or shows the recommended package.
    Q_INVOKABLE void toggle(QQuickItem* button);
    Q_INVOKABLE void hide();

signals:
    void changed();

protected:
    INJECT(ShopNotification)
    void frame(double seconds) override;

private:
    void offer(ContentType type, QQuickItem* button);
    void show(ContentType type, QQuickItem* button);
    bool isPressedOutside() const;

    const TownData* _town = nullptr;
    const Input* _input = nullptr;
    QQuickItem* _panel = nullptr;
    double _displayTime = 8;
    double _remainingTime = 0;
    bool _displayed = false;
    ContentType _type = ShopStartPackage;
    ProducerType _producer = ProducerType::Undefined;
    QPointer<QQuickItem> _triggerButton;
};

}
