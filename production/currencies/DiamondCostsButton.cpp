#include "production/currencies/DiamondCostsButton.h"

#include "engine/device/Log.h"
#include "production/currencies/HardCurrencyService.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/views/NavigationService.h"

#include <cmath>

namespace Quillmere {

void DiamondCostsButton::Construct(KingdomDataRepository& kingdom, NavigationService* navigation,
                                   const HardCurrencyService& hardCurrency, const CurrencyFormattingService& format) {
    _kingdom = &kingdom.Data();
    _navigation = navigation;
    _hardCurrency = &hardCurrency;
    _format = &format;
}

void DiamondCostsButton::started() {
    _kingdom->HardCurrencyStock.observe(this, &DiamondCostsButton::checkStock);
    showCosts();
}

void DiamondCostsButton::SetCosts(double costs) {
    if (std::floor(costs) == _costs) return;
    _costs = std::floor(costs);
    _pressable = _costs > 0;
    if (_format) showCosts();
}

void DiamondCostsButton::showCosts() {
    _costsText = _format->FormatCurrency(_costs, true);
    emit costsChanged();
    checkStock();
}

void DiamondCostsButton::checkStock() {
    _affordable = _kingdom->HardCurrencyStock >= _costs;
    emit affordableChanged();
}

void DiamondCostsButton::buy() {
    if (DisplayOnlyButton || (_condition && !_condition())) return;
    if (_hardCurrency->RequestHardCurrency(_costs)) {
        if (_trackingId.isEmpty()) Log::error("No TrackingID on " + object()->objectName());
        OnBuySucessful();
        emit bought();
    } else {
        OnBuyFailed();
        emit buyFailed();
        if (_navigation) _navigation->OpenShopWithDiamondTab();
    }
}

}
