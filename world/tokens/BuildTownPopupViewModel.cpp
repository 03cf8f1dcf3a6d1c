#include "world/tokens/BuildTownPopupViewModel.h"

#include "core/templates/TemplateRepositories.h"
#include "production/formatting/TimeFormattingService.h"
#include "state/ConfigService.h"
#include "state/towns/TownData.h"
#include "ui/popups/PopupCreationService.h"
#include "world/kingdom/RegionTownsService.h"

namespace Quillmere {

void BuildTownPopupViewModel::Construct(TownData& town, RegionTownsService& towns,
                                        const TownTemplateRepository& templates, const ConfigService& config,
                                        const TimeFormattingService& time) {
    _town = &town;
    _towns = &towns;
    _nameKey = templates.GetTemplateOfLocation(town.LocationID)->NameLocalisationKey;
    _cost = QString::number(config.TownTemplateBuildCost(town), 'f', 0);
    _buildTime = time.FormatTime(config.TownTemplateBuildTime(town), true);
    emit constructed();
}

void BuildTownPopupViewModel::submit() {
    _towns->StartBuildingTown(*_town);
    StartOutAnimation();
}

PopupViewModel& PopupCreationService::CreateBuildTownPopup(TownData& town) {
    return make("BuildTownPopupLook.qml", town);
}

}
