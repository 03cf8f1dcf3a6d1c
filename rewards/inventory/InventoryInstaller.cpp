#include "rewards/inventory/InventoryInstaller.h"

#include "engine/container/Container.h"
#include "rewards/eventfuldays/EventfulDaysItemService.h"
#include "rewards/inventory/InventoryService.h"
#include "rewards/inventory/PowerUps.h"
#include "rewards/timewarps/TimeWarpProcessService.h"
#include "rewards/timewarps/TimeWarpService.h"

namespace Quillmere {

void installInventory(Container& game) {
    game.single<InventoryService>();
    game.single<TimeWarpService>();
    game.single<TimeWarpProcessService>();
    game.single<EventfulDaysItemService>();
    game.single<PowerUps>();
}

}
