#include "world/tokens/BuyTownBuildingMaterialPopup.h"

#include "core/templates/TemplateRepositories.h"
#include "production/currencies/CurrencyExchangeService.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/popups/PopupCreationService.h"
#include "world/kingdom/RegionTownsService.h"

#include <algorithm>

namespace Quillmere {

void BuyTownBuildingMaterialPopup::Construct(Quillmere::TownData& town, KingdomDataRepository& kingdom,
                                             RegionTownsService& towns, const CurrencyExchangeService& exchange,
                                             const ConfigService& config, const CurrencyFormattingService& format,
                                             const TownTemplateRepository& templates) {
    _town = &town;
    _nameKey = templates.GetTemplateOfLocation(town.LocationID)->NameLocalisationKey;
    _trackingId = "BuildingMaterial_" + town.LocationID;
    _kingdom = &kingdom.Data();
    _towns = &towns;
    _exchange = &exchange;
    _config = &config;
    _format = &format;
}

void BuyTownBuildingMaterialPopup::started() {
    // Material may have come while other popups were shown. Then there may be nothing left to buy.
    const double cost = _config->TownTemplateBuildCost(*_town);
    MissingBuildingMatieral = std::max(0.0, cost - _kingdom->TownBuildCurrencyAmount);
    _missing = MissingBuildingMatieral > 0 ? _format->FormatCurrency(MissingBuildingMatieral, true) : "";
    _costs = _exchange->CalculateDiamondConstsForBuildingMaterial(MissingBuildingMatieral);
    emit changed();
}

void BuyTownBuildingMaterialPopup::submit() {
    _kingdom->TownBuildCurrencyAmount += MissingBuildingMatieral;
    _towns->StartBuildingTown(*_town);
    StartOutAnimation();
}

PopupViewModel& PopupCreationService::CreateBuyTownBuildingMaterialPopup(TownData& town) {
    return make("BuyTownBuildingMaterialPopupLook.qml", town);
}

}
