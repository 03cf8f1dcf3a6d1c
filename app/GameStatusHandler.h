#pragma once

#include "engine/events/Event.h"

namespace Quillmere {

class Lifecycle;
class MessagingService;

/// Sends the messages that the game is paused, resumed or closed. When it goes to the background the message may be
/// sent twice: for the lost focus and for the pause.
class GameStatusHandler : public Listener {
public:
    GameStatusHandler(Lifecycle& lifecycle, MessagingService& messages);

private:
    void messagePaused(bool paused) const;

    MessagingService& _messages;
};

}
