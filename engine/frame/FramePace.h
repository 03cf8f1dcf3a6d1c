#pragma once

#include "engine/time/Clock.h"

namespace Quillmere {

/// The frame rate: that of the screen, unless a lower one is set. It is lower without a graphics card, and lower still
/// while there is no input.
class FramePace {
public:
    static constexpr double secondsUntilRest = 60;
    static constexpr int restingRate = 10;

    explicit FramePace(const Clock& clock) : _clock(clock), _lastTouch(clock.seconds()) {}

    /// Sets the rate in frames a second; a value below 1 stands for the screen's own rate.
    void setTarget(int rate) { _target = rate; }
    void setTargetOfProcessor(int rate) { _targetOfProcessor = rate; }
    void setDrawnByProcessor(bool isDrawnByProcessor) { _isDrawnByProcessor = isDrawnByProcessor; }
    void setFocused(bool isFocused) { _isFocused = isFocused; }
    void touched() { _lastTouch = _clock.seconds(); }
    void frameBegins() { _lastFrame = _clock.seconds(); }
    /// How long the next frame must wait on a screen with this refresh rate.
    double secondsToWait(double screenRate) const;

private:
    double rateOn(double screenRate) const;

    const Clock& _clock;
    int _target = -1;
    int _targetOfProcessor = -1;
    bool _isDrawnByProcessor = false;
    bool _isFocused = true;
    double _lastTouch;
    double _lastFrame = 0;
};

}
