#include "world/tokens/TownTokenInstaller.h"

#include "engine/container/Container.h"
#include "world/tokens/MapLabel.h"
#include "world/tokens/RegionTownViewModel.h"
#include "world/tokens/RegionTownViewModelBlockableService.h"

namespace Quillmere {

void installTownTokens(Container& game) {
    game.single<RegionTownViewModelBlockableService>();
    game.single<TownTokenViewModel::Services>();
    game.single<RegionTownViewModel::ScreenServices>();
    game.single<MapLabelPlace>();
}

}
