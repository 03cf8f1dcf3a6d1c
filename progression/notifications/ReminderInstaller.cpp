/*
 * Registers the notification module and its handler as single instances, the handler eagerly
 * because it does its work in response to lifecycle events.
 */
#include "progression/notifications/ReminderInstaller.h"

#include "engine/container/Container.h"
#include "progression/notifications/NotificationHandler.h"
#include "progression/notifications/NotificationModule.h"

namespace Quillmere {

void installReminders(Container& game) {
    game.single<NotificationModule>();
    game.single<NotificationHandler>().eager();
}

}
