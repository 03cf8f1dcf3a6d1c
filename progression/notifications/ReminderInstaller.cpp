#include "progression/notifications/ReminderInstaller.h"

#include "engine/container/Container.h"
#include "progression/notifications/NotificationHandler.h"

namespace Quillmere {

void installReminders(Container& game) { game.single<NotificationHandler>().eager(); }

}
