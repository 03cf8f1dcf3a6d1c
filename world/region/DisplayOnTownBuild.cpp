#include "world/region/DisplayOnTownBuild.h"

#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

void DisplayOnTownBuild::started() {
    TownData* town = _kingdom->Data().GetRegionDataOfType(_regionID)->GetTownDataOfLocation(_townLocationID);
    _building = town->TownBuildData.get();
    town->TownBuildData->Built.observe(this, &DisplayOnTownBuild::update);
    update();
}

void DisplayOnTownBuild::update() {
    _built = _building->Built;
    emit builtChanged();
}

}
