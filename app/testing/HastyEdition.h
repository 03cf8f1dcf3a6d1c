#pragma once

#include "app/Edition.h"
#include "engine/container/Container.h"
#include "engine/platform/DeviceNotifications.h"
#include "engine/random/Random.h"

#include <atomic>
#include <chrono>

namespace Quillmere {

/// The player's program with a clock that a test can set forward, and with seeded random numbers.
class HastyEdition : public Edition {
public:
    explicit HastyEdition(quint32 seed = 1) : _seed(seed) {}

    /// Sets the clock forward. A running game takes a long span for sleep of the device.
    void skip(std::chrono::seconds span) { _clock.skipped += span.count(); }

    Clock& clock() override { return _clock; }
    void installProcess(Container& process) const override {
        process.without<Random>().value(Random(_seed));
        // Reminders become due while time is skipped, and must not be shown on the developer's desktop.
        process.without<DeviceNotifications>().single<DeviceNotifications>();
    }

private:
    struct SkippingClock : SystemClock {
        double seconds() const override { return SystemClock::seconds() + double(skipped); }
        QDateTime utc() const override { return SystemClock::utc().addSecs(skipped); }

        std::atomic<qint64> skipped = 0;
    };

    SkippingClock _clock;
    quint32 _seed;
};

}
