#pragma once

#include "engine/events/Event.h"

namespace Quillmere {

class Lifecycle;
class MessagingService;

/// Tells the game that it pauses, goes on or ends. One trip to the background may be told twice: as lost focus and as
/// a pause.
class GameStatusHandler : public Listener {
public:
    GameStatusHandler(Lifecycle& lifecycle, MessagingService& messager);

private:
    void messagePaused(bool paused) const;

    MessagingService& _messager;
};

}
