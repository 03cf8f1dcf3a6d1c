#pragma once

#include "engine/frame/Frames.h"

namespace Quillmere {

/// Notices that the computer has slept while the game was open.
class SleepWatch {
public:
    /// Call this at the start and when the game resumes, for a pause is no sleep.
    void begin(const Frames& frames) { _lastFrame = frames.clock().seconds(); }

    /// Call this in every frame. Returns the real seconds since the last one, or nothing if the computer has slept in
    /// between. A program that was only stopped makes up for that time in this frame.
    std::optional<double> secondsAwake(const Frames& frames) {
        constexpr double longestFrame = 30;
        const double now = frames.clock().seconds(), passed = now - std::exchange(_lastFrame, now);
        return passed - frames.time().seconds < longestFrame ? std::optional(passed) : std::nullopt;
    }

private:
    double _lastFrame = 0;
};

}
