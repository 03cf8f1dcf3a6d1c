#include "progression/vip/VIPInstaller.h"

#include "engine/container/Container.h"
#include "progression/vip/VIPLevelNotifier.h"
#include "progression/vip/VIPService.h"

namespace Quillmere {

void installVIP(Container& game) {
    game.single<VIPService>().as<DailyUses, VIPAccount>();
    // Payments that waited for the game are granted while it starts, so this listens before.
    game.single<VIPLevelNotifier>().eager();
}

}
