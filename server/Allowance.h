#pragma once

#include <algorithm>
#include <chrono>

namespace Quillmere {

/// Limits how often something is done: so many times at once, and then once an interval.
class Allowance {
public:
    struct Rate {
        int burst;
        std::chrono::milliseconds interval;
    };

    /// Whether it may be done now, which is then counted.
    bool take(Rate rate) {
        const auto now = std::chrono::steady_clock::now();
        const auto restored = std::max(_restored, now) + rate.interval;
        if (restored > now + rate.burst * rate.interval) return false;
        _restored = restored;
        return true;
    }

private:
    /// When the whole burst is available again.
    std::chrono::steady_clock::time_point _restored;
};

}
