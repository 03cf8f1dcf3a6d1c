#pragma once

#include "engine/events/Event.h"

namespace Quillmere {

class Lifecycle;

/// Keeps the screen awake while that is switched on and the game has the focus.
class ScreenSleep : public Listener {
public:
    explicit ScreenSleep(Lifecycle& lifecycle);
    ~ScreenSleep();

    void setPrevented(bool prevented);

private:
    void apply();

    const Lifecycle& _lifecycle;
    bool _wanted = false;
    bool _prevented = false;
};

}
