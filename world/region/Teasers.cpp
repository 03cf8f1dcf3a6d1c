#include "world/region/Teasers.h"

#include "engine/data/EnumNames.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"
#include "world/selection/SelectableID.h"

namespace Quillmere {

void DragonIslandTeaserObject::OnSelection() {
    _popupHandler->RequestDisplayPopup(_popups->CreateDragonIslandTeaserPopup());
}

QString DragonIslandTeaserObject::GetSelectableID() const { return enumName(SelectableID::DragonIslandTeaser); }

void IslandTeaser::OnSelection() { _popupHandler->RequestDisplayPopup(_popups->CreateIslandSettingTeaserPopup()); }

QString IslandTeaser::GetSelectableID() const { return enumName(SelectableID::IslandSettingTeaser); }

}
