#include "world/selection/SelectionInstaller.h"

#include "engine/container/Container.h"
#include "world/selection/BuildingViewModel.h"
#include "world/selection/BuildingViewModelHandler.h"
#include "world/selection/RegionObjectSelectionHandler.h"
#include "world/selection/TownObjectSelectionHandler.h"

namespace Quillmere {

void installSelection(Container& base) { base.single<BuildingViewModelHandler>(); }

void installTownSelection(Container& view) {
    view.single<BuildingViewModel::Services>();
    view.single<TownObjectSelectionHandler>().initialise(&TownObjectSelectionHandler::Initialize);
}

void installRegionSelection(Container& view) {
    view.single<RegionObjectSelectionHandler>()
        .initialise(&RegionObjectSelectionHandler::Initialize)
        .dispose(&RegionObjectSelectionHandler::Dispose);
}

}
