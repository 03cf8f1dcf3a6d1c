#include "rewards/inventory/InventoryInstaller.h"

#include "engine/container/Container.h"
#include "rewards/inventory/InventoryService.h"
#include "rewards/inventory/PowerUps.h"

namespace Quillmere {

void installInventory(Container& game) {
    game.single<InventoryService>();
    game.single<PowerUps>();
}

}
