#include "engine/frame/FramePace.h"

#include <algorithm>

namespace Quillmere {

double FramePace::rateOn(double screenRate) const {
    const bool isResting = !_isFocused || _clock.seconds() - _lastTouch >= secondsUntilRest;
    double rate = screenRate;
    for (const int limit : {_target, _isDrawnByProcessor ? _targetOfProcessor : -1, isResting ? restingRate : -1})
        if (limit > 0) rate = std::min(rate, double(limit));
    return rate;
}

double FramePace::secondsToWait(double screenRate) const {
    const double rate = rateOn(screenRate);
    if (rate >= screenRate) return 0;
    // A frame that starts a little early still meets the screen refresh it aims at; a late one waits for the next.
    const double early = 0.25 / screenRate;
    return std::max(0.0, _lastFrame + 1 / rate - early - _clock.seconds());
}

}
