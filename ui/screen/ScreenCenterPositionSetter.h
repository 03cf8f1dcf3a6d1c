#pragma once

#include "engine/events/Listener.h"

namespace Quillmere {

class Screen;
class ScreenPositionsRepository;

/// Keeps the middle of the screen known, for effects that begin there.
class ScreenCenterPositionSetter : public Listener {
public:
    ScreenCenterPositionSetter(Screen& screen, ScreenPositionsRepository& positions);

private:
    void update();

    const Screen& _screen;
    ScreenPositionsRepository& _positions;
};

}
