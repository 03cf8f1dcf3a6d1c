#include "rewards/eventfuldays/EventfulDaysInstaller.h"

#include "engine/container/Container.h"
#include "rewards/eventfuldays/EventfulDaysItemService.h"
#include "rewards/eventfuldays/EventfulDaysNotificationDataHandler.h"
#include "rewards/eventfuldays/EventfulDaysService.h"

namespace Quillmere {

void installEventfulDays(Container& game) {
    game.single<EventfulDaysService>();
    game.single<EventfulDaysItemService>();
    game.single<EventfulDaysNotificationDataHandler>()
        .initialise(&EventfulDaysNotificationDataHandler::Initialize)
        .tick(&EventfulDaysNotificationDataHandler::Tick);
}

}
