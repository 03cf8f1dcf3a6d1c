#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class CurrencyFormattingService;
class HardCurrencyService;
class KingdomData;
class KingdomDataRepository;
class NavigationService;

/// What a button does that sells something for diamonds. Who has too few is led to where there are more.
class DiamondCostsButton : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double costs READ Costs WRITE SetCosts NOTIFY costsChanged)
    Q_PROPERTY(QString costsText MEMBER _costsText NOTIFY costsChanged)
    Q_PROPERTY(bool pressable MEMBER _pressable NOTIFY costsChanged)
    Q_PROPERTY(bool affordable MEMBER _affordable NOTIFY affordableChanged)
    Q_PROPERTY(bool displayOnly MEMBER DisplayOnlyButton)
    /// Names the place of the purchase. Every button that sells has one.
    Q_PROPERTY(QString trackingId MEMBER _trackingId)
public:
    void Construct(KingdomDataRepository& kingdom, NavigationService* navigation,
                   const HardCurrencyService& hardCurrency, const CurrencyFormattingService& format);

    double Costs() const { return _costs; }
    /// Diamonds are paid as wholes. Nothing can be bought for none.
    void SetCosts(double costs);
    /// Must allow the purchase; none allows all.
    void SetBuyCondition(std::function<bool()> condition) { _condition = std::move(condition); }
    Q_INVOKABLE void buy();

    /// It shows a price and sells nothing.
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
