#pragma once

#include "production/currencies/DiamondCostsButton.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class BluePrint;
class CurrencyExchangeService;

/// Ends the assembly of a blueprint for diamonds. It closes when the assembly ends by itself.
class FinishBlueprintAssemblyPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::DiamondCostsButton* priceButton MEMBER _priceButton)
    Q_PROPERTY(QString nameKey MEMBER _nameKey NOTIFY described)
public:
    struct ConstructionData {
        Quillmere::BluePrint& BluePrint;
        /// The function that finishes the assembly.
        std::function<void(Quillmere::BluePrint&)> Action;
    };

    void Construct(const ConstructionData& data, const CurrencyExchangeService& exchange);

    QString GetIdentifier() const { return _nameKey; }

signals:
    void described();

protected:
    INJECT(FinishBlueprintAssemblyPopup)
    void started() override;
    void frame(double seconds) override;

private:
    void finish();

    const ConstructionData* _data = nullptr;
    const CurrencyExchangeService* _exchange = nullptr;
    DiamondCostsButton* _priceButton = nullptr;
    QString _nameKey;
};

}
