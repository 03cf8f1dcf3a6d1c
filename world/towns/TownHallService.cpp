#include "world/towns/TownHallService.h"

#include "state/ConfigService.h"
#include "state/towns/TownData.h"

namespace Quillmere {

void TownHallService::CheckTownHallUnlocked(TownData& town) const {
    if (!town.TownHallUnlocked) town.TownHallUnlocked = _config.TownTemplateTownHallUnlockLevel(town) <= town.Level;
}

}
