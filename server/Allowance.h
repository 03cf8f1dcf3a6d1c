#pragma once

#include <QByteArray>
#include <QHash>
#include <algorithm>
#include <chrono>

namespace Quillmere {

/// A rate limit: allows a burst of actions at once, and afterwards one in each interval.
class Allowance {
public:
    struct Rate {
        int burst;
        std::chrono::milliseconds interval;
    };

    /// Returns whether the action is allowed now, and counts it if it is.
    bool take(Rate rate) {
        if (!allows(rate)) return false;
        _restored = std::max(_restored, Time::now()) + rate.interval;
        return true;
    }
    bool allows(Rate rate) const {
        const auto now = Time::now();
        return std::max(_restored, now) <= now + (rate.burst - 1) * rate.interval;
    }
    bool isWhole() const { return _restored <= Time::now(); }

private:
    using Time = std::chrono::steady_clock;

    /// When the whole burst is available again.
    Time::time_point _restored;
};

/// A rate limit for each of many callers. It forgets callers whose whole burst is available again, so that strangers
/// cannot fill the memory.
class Allowances {
public:
    explicit Allowances(Allowance::Rate rate) : _rate(rate) {}

    bool take(const QByteArray& who) {
        constexpr qsizetype many = 10'000;
        if (_each.size() >= many) _each.removeIf([](const auto& entry) { return entry->isWhole(); });
        return _each[who].take(_rate);
    }
    bool allows(const QByteArray& who) const { return _each.value(who).allows(_rate); }

private:
    const Allowance::Rate _rate;
    QHash<QByteArray, Allowance> _each;
};

}
