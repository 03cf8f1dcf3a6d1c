#pragma once

#include "engine/events/Listener.h"

namespace Quillmere {

class Screen;
class ScreenPositionsRepository;

/// Registers the middle of the screen as a position, for effects that begin there.
class ScreenCenterPositionSetter : public Listener {
public:
    ScreenCenterPositionSetter(Screen& screen, ScreenPositionsRepository& positions);

private:
    void update();

    const Screen& _screen;
    ScreenPositionsRepository& _positions;
};

}
