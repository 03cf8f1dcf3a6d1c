#include "app/GameStatusHandler.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/window/Lifecycle.h"

namespace Quillmere {

GameStatusHandler::GameStatusHandler(Lifecycle& lifecycle, MessagingService& messages) : _messages(messages) {
    lifecycle.focusChanged.add(*this, [this](bool focused) { messagePaused(!focused); });
    lifecycle.paused.add(*this, [this] { messagePaused(true); });
    lifecycle.resumed.add(*this, [this] { messagePaused(false); });
    lifecycle.quitting.add(*this, [this] { _messages.Broadcast(GeneralEvents::GameExit); });
}

void GameStatusHandler::messagePaused(bool paused) const {
    _messages.Broadcast(paused ? GeneralEvents::GamePaused : GeneralEvents::GameResumed);
}

}
