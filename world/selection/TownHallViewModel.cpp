#include "world/selection/TownHallViewModel.h"

#include "core/blocking/TownBlockableID.h"
#include "engine/data/EnumNames.h"
#include "state/towns/TownData.h"
#include "world/selection/BuildingViewModelHandler.h"
#include "world/selection/SelectableID.h"

namespace Quillmere {

void TownHallViewModel::Construct(const Services& services, BuildingViewModelHandler& buildings) {
    setServices(services);
    _buildings = &buildings;
}

void TownHallViewModel::started() {
    // Before it is selected, for only other buildings are left by the back key.
    _buildings->TownHallViewModel = this;
    BuildingViewModel::started();
    town().TownHallUnlocked.observe(this, &TownHallViewModel::onUnlockedChange);
    onUnlockedChange();
}

void TownHallViewModel::tornDown() {
    BuildingViewModel::tornDown();
    if (_buildings->TownHallViewModel == this) _buildings->TownHallViewModel = nullptr;
}

void TownHallViewModel::onUnlockedChange() {
    _visualsLevel = town().TownHallUnlocked;
    emit visualsLevelChanged();
}

QString TownHallViewModel::GetSelectableID() const { return enumName(SelectableID::TownHall); }
QString TownHallViewModel::selectionBlockableID() const { return enumName(TownBlockableID::TownHallSelection); }
QString TownHallViewModel::deselectionBlockableID() const { return enumName(TownBlockableID::TownHallDeselection); }

}
