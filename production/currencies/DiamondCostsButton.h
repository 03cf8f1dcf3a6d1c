#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class CurrencyFormattingService;
class HardCurrencyService;
class KingdomData;
class KingdomDataRepository;
class NavigationService;

/// The behaviour of a button that sells something for diamonds. If the player has too few, it opens the shop's page of
/// diamonds.
class DiamondCostsButton : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double costs READ Costs WRITE SetCosts NOTIFY costsChanged)
    Q_PROPERTY(QString costsText MEMBER _costsText NOTIFY costsChanged)
    Q_PROPERTY(bool pressable MEMBER _pressable NOTIFY costsChanged)
    Q_PROPERTY(bool affordable MEMBER _affordable NOTIFY affordableChanged)
    Q_PROPERTY(bool displayOnly MEMBER DisplayOnlyButton)
    /// The name under which purchases at this button are tracked. Every selling button needs one.
    Q_PROPERTY(QString trackingId MEMBER _trackingId)
public:
    void Construct(KingdomDataRepository& kingdom, NavigationService* navigation,
                   const HardCurrencyService& hardCurrency, const CurrencyFormattingService& format);

    double Costs() const { return _costs; }
    /// Sets the price, rounded down. With a price of 0 the button is disabled.
    void SetCosts(double costs);
    /// Sets a condition that must be true for a purchase. Without one all purchases are allowed.
    void SetBuyCondition(std::function<bool()> condition) { _condition = std::move(condition); }
    Q_INVOKABLE void buy();

    /// Whether the button only shows a price and sells nothing.
    bool DisplayOnlyButton = false;

    Event<> OnBuySucessful, OnBuyFailed;

signals:
    void costsChanged();
    void affordableChanged();
    void bought();
    void buyFailed();

protected:
    INJECT(DiamondCostsButton)
    void started() override;

private:
    void showCosts();
    void checkStock();

    KingdomData* _kingdom = nullptr;
    NavigationService* _navigation = nullptr;
    const HardCurrencyService* _hardCurrency = nullptr;
    const CurrencyFormattingService* _format = nullptr;
    std::function<bool()> _condition;
    double _costs = 0;
    QString _costsText;
    QString _trackingId;
    bool _pressable = true;
    bool _affordable = true;
};

}
