/*
 * Sells the rest of a running assembly. PopupCreationService packs the blueprint and the finishing
 * function into ConstructionData, Construct keeps a pointer to it, and started prepares the price
 * button. A successful purchase runs the function and closes the popup; a failed one just closes
 * it.
 */
#include "rewards/blueprints/FinishBlueprintAssemblyPopup.h"

#include "production/currencies/CurrencyExchangeService.h"
#include "rewards/blueprints/BluePrint.h"
#include "ui/popups/PopupCreationService.h"

namespace Quillmere {

void FinishBlueprintAssemblyPopup::Construct(const ConstructionData& data, const CurrencyExchangeService& exchange) {
    _data = &data;
    _exchange = &exchange;
    _nameKey = data.BluePrint.Config.id;
    emit described();
}

void FinishBlueprintAssemblyPopup::started() {
    // The price is taken from the time that remains when the popup starts.
    _priceButton->SetCosts(_exchange->CalculateDiamondCostsForBlueprint(_data->BluePrint.RemainingAssembleDuration()));
    // Refuses a purchase during the closing animation or after the assembly has ended, when there
    // is nothing left to pay for.
    _priceButton->SetBuyCondition([this] { return !isClosing() && !_data->BluePrint.IsAssembled(); });
    _priceButton->OnBuySucessful.add(this, &FinishBlueprintAssemblyPopup::finish);
    _priceButton->OnBuyFailed.add(*this, [this] { StartOutAnimation(); });
}

void FinishBlueprintAssemblyPopup::frame(double) {
    if (_data->BluePrint.IsAssembled()) StartOutAnimation();
}

void FinishBlueprintAssemblyPopup::finish() {
    _data->Action(_data->BluePrint);
    StartOutAnimation();
}

PopupViewModel& PopupCreationService::CreateFinishBlueprintAssemblyPopup(BluePrint& bluePrint,
                                                                         std::function<void(BluePrint&)> finish) {
    return make("FinishBlueprintAssemblyPopupLook.qml",
                FinishBlueprintAssemblyPopup::ConstructionData{bluePrint, std::move(finish)});
}

}
