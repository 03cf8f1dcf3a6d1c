#include "progression/vip/VIPInstaller.h"

#include "engine/container/Container.h"
#include "progression/vip/VIPLevelNotifier.h"
#include "progression/vip/VIPService.h"

namespace Quillmere {

void installVIP(Container& game) {
    game.single<VIPService>().as<DailyUses, VIPAccount>();
    // Open payments are granted while the game starts, so the notifier must exist before.
    game.single<VIPLevelNotifier>().eager();
}

}
