/*
 * Tells all listeners of the restart first, and only then requests it.
 */
#include "core/restart/RestartService.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"

namespace Quillmere {

void RestartService::RestartApp() {
    _messages.Broadcast(GeneralEvents::AppRestart);
    _game.restart();
}

}
