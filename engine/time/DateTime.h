#pragma once

#include <QDateTime>

#include <chrono>
#include <optional>

namespace Quillmere {

/// A span of time in steps of 100 nanoseconds. The spans of std::chrono convert to it.
using TimeSpan = std::chrono::duration<qint64, std::ratio<1, 10'000'000>>;

inline double totalSeconds(TimeSpan span) { return std::chrono::duration<double>(span).count(); }

/// A moment, the same all over the world. Without a value it is the first of the year 1.
/// Days are QDate, and QDateTime is for what is shown in the player's zone.
class DateTime {
public:
    constexpr DateTime() = default;
    explicit DateTime(const QDateTime& moment);
    static DateTime fromUnixMilliseconds(double milliseconds);

    double unixMilliseconds() const;
    QDateTime local() const;

    /// "2024-01-31T23:59:59.1234567Z". Other offsets are read as well; without one it is UTC.
    QString toText() const;
    static std::optional<DateTime> fromText(const QString& text);

    /// The number under which the backend keeps a moment.
    qint64 toBinary() const;
    static DateTime fromBinary(qint64 binary);

    /// Adds seconds, bounded to the years 1 to 9999: a record with another year could not be read again.
    DateTime addSeconds(double seconds) const;

    friend DateTime operator+(DateTime moment, TimeSpan span) { return DateTime(moment._sinceYearOne + span); }
    friend DateTime operator-(DateTime moment, TimeSpan span) { return DateTime(moment._sinceYearOne - span); }
    friend TimeSpan operator-(DateTime end, DateTime start) { return end._sinceYearOne - start._sinceYearOne; }
    auto operator<=>(const DateTime&) const = default;

private:
    constexpr explicit DateTime(TimeSpan sinceYearOne) : _sinceYearOne(sinceYearOne) {}

    TimeSpan _sinceYearOne{};
};

}
