#include "app/MainMenuHandler.h"

#include "state/kingdom/LoadedScenesData.h"
#include "world/kingdom/KingdomNavigationHandler.h"
#include "world/kingdom/TownNavigationHandler.h"

namespace Quillmere {

MainMenuHandler::MainMenuHandler(TownNavigationHandler& towns, KingdomNavigationHandler& kingdom,
                                 LoadedScenesData& loaded)
    : _towns(towns), _kingdom(kingdom), _loaded(loaded) {
    _loaded.CurrentRegion.observe(this, &MainMenuHandler::update);
    _loaded.CurrentTown.observe(this, &MainMenuHandler::update);
    update();
}

void MainMenuHandler::update() {
    NavigateToLastTownAllowed = _loaded.LastTownData && !_loaded.CurrentTown;
    NavigateToRegionAllowed = _loaded.LastRegion && _loaded.CurrentTown;
}

void MainMenuHandler::NavigateToLastTown() { _towns.NavigateToLastTown(); }

void MainMenuHandler::NavigateToKingdom() { _kingdom.NavigateToKingdom(); }

}
