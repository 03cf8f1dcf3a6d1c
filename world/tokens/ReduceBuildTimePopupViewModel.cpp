#include "world/tokens/ReduceBuildTimePopupViewModel.h"

#include "production/currencies/CurrencyExchangeService.h"
#include "state/towns/TownData.h"
#include "ui/popups/PopupCreationService.h"
#include "world/kingdom/RegionTownsService.h"

namespace Quillmere {

void ReduceBuildTimePopupViewModel::Construct(Quillmere::TownData& town, RegionTownsService& towns,
                                              const CurrencyExchangeService& exchange) {
    _town = &town;
    _trackingId = "ReduceTownBuildTime_" + town.LocationID;
    _towns = &towns;
    _exchange = &exchange;
}

void ReduceBuildTimePopupViewModel::started() {
    _costs = _exchange->CalculateDiamondCostsForTownBuildTime(*_town);
    emit costsChanged();
    _town->TownBuildData->Built.observe(this, &ReduceBuildTimePopupViewModel::closeWhenBuilt);
    closeWhenBuilt();
}

/// Closes the popup when the town is built, for then there is nothing left to sell.
void ReduceBuildTimePopupViewModel::closeWhenBuilt() {
    if (_town->TownBuildData->Built) StartOutAnimation();
}

void ReduceBuildTimePopupViewModel::submit() {
    _towns->FinishBuildingTownWithDiamonds(*_town);
    StartOutAnimation();
}

PopupViewModel& PopupCreationService::CreateReduceBuildTimePopup(TownData& town) {
    return make("ReduceBuildTimePopupLook.qml", town);
}

}
