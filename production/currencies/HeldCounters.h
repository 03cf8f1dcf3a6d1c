#pragma once

#include "engine/events/Event.h"

#include <utility>

namespace Quillmere {

/// The counters of the open town stand still while a popup tells of what the town has been given already. They go on
/// when the player collects it.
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
