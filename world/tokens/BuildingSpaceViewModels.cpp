#include "world/tokens/BuildingSpaceViewModels.h"

#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "production/formatting/TimeFormattingService.h"
#include "state/ConfigService.h"
#include "state/towns/TownData.h"
#include "ui/popups/PopupCreationService.h"
#include "world/kingdom/RegionTownsService.h"

namespace Quillmere {

void TownBuildingSpaceViewModel::SetTownData(TownData& town) {
    TownTokenViewModel::SetTownData(town);
    _cost = QString::number(services().config.TownTemplateBuildCost(town), 'f', 0);
    _locked = services().towns.TownBuildingLocked(town);
    town.TownBuildData->EnoughCurrencyToBuild.observe(this, &TownBuildingSpaceViewModel::checkMaterial);
    checkMaterial();
}

void TownBuildingSpaceViewModel::checkMaterial() {
    _affordable = town().TownBuildData->EnoughCurrencyToBuild;
    emit changed();
}

void TownBuildingSpaceViewModel::act() {
    if (!_locked) offer();
}

void UnreachableTownBuildingSpaceViewModel::offer() {
    const QStringList missing = services().towns.CreateListOfUnbuiltBuildingSpaceNeighbors(town());
    open(services().popups.CreateBuildTownsFirstPopup(missing));
}

void ReachableTownBuildingSpaceViewModel::SetTownData(TownData& town) {
    _buildTime = services().time.FormatTime(services().config.TownTemplateBuildTime(town), true);
    TownBuildingSpaceViewModel::SetTownData(town);
}

void ReachableTownBuildingSpaceViewModel::offer() {
    if (isAffordable() && !services().unlockConditions.isOpen(UnlockConditionType::RealyWantToBuildTownPopup))
        return services().towns.StartBuildingTown(town());
    PopupCreationService& popups = services().popups;
    open(isAffordable() ? popups.CreateBuildTownPopup(town()) : popups.CreateBuyTownBuildingMaterialPopup(town()));
}

}
