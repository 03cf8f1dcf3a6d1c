#pragma once

#include "engine/events/Event.h"

#include <utility>

namespace Quillmere {

/// Stops the displayed counters of the open town while a popup shows gains that the town has already received. The
/// counters are updated when the player collects them.
class HeldCounters {
public:
    bool areHeld() const { return _held; }
    void hold() { _held = true; }
    void release() {
        if (std::exchange(_held, false)) released();
    }

    Event<> released;

private:
    bool _held = false;
};

}
