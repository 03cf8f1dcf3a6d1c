#include "engine/time/Clock.h"

#include <ctime>

namespace Quillmere {

double SystemClock::seconds() const {
#ifdef CLOCK_BOOTTIME
    // CLOCK_BOOTTIME runs on while the device sleeps; the usual monotonic clock stops.
    constexpr auto id = CLOCK_BOOTTIME;
#else
    constexpr auto id = CLOCK_MONOTONIC;
#endif
    const auto read = [] {
        timespec now{};
        clock_gettime(id, &now);
        return now;
    };
    static const timespec start = read();
    const timespec now = read();
    return double(now.tv_sec - start.tv_sec) + double(now.tv_nsec - start.tv_nsec) * 1e-9;
}

}
