#include "progression/vip/VIPInstaller.h"

#include "engine/container/Container.h"
#include "progression/vip/VIPService.h"

namespace Quillmere {

void installVIP(Container& game) { game.single<VIPService>().as<DailyUses, VIPAccount>(); }

}
