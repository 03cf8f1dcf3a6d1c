#include "engine/frame/FramePace.h"

#include <algorithm>

namespace Quillmere {

double FramePace::secondsToWait(double screenRate) const {
    const bool isResting = _clock.seconds() - _lastTouch >= secondsUntilRest;
    const bool isSlower = _target > 0 && _target < screenRate;
    if (!isResting && !isSlower) return 0;
    const double rate = (isSlower ? _target : screenRate) / (isResting ? 2 : 1);
    // A frame that starts a little early still meets the screen refresh it aims at; a late one waits for the next.
    const double early = 0.25 / screenRate;
    return std::max(0.0, _lastFrame + 1 / rate - early - _clock.seconds());
}

}
