#pragma once

#include "engine/time/Clock.h"

namespace Quillmere {

/// How often the game draws: as often as the screen unless somebody wants less, and half of that when nobody touched
/// the game for a while.
class FramePace {
public:
    static constexpr double secondsUntilRest = 60;

    explicit FramePace(const Clock& clock) : _clock(clock), _lastTouch(clock.seconds()) {}

    /// In frames a second; anything below 1 stands for the screen's own rate.
    void setTarget(int rate) { _target = rate; }
    void touched() { _lastTouch = _clock.seconds(); }
    void frameBegins() { _lastFrame = _clock.seconds(); }
    /// How long the next frame is to wait on a screen that shows so many a second.
    double secondsToWait(double screenRate) const;

private:
    const Clock& _clock;
    int _target = -1;
    double _lastTouch;
    double _lastFrame = 0;
};

}
