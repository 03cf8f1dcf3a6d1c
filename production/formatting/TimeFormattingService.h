#pragma once

#include <QString>
#include <chrono>

namespace Quillmere {

class Localizer;

/// Formats remaining times.
class TimeFormattingService {
public:
    explicit TimeFormattingService(const Localizer& localizer) : _localizer(localizer) {}

    /// A countdown such as 01:02:05, with days in front when there are any.
    /// Hours are left out when there are none, unless they are forced.
    QString FormatTime(std::chrono::milliseconds span, bool forceHourDigits = false) const;
    /// Formats a time span; above a week it gives only the days: "> 8 days".
    QString FormatTime(double seconds, bool forceHourDigits = false) const;

    enum DateTimeUnit {
        Undefined = 0,
        Millisecond = 1,
        Second = 2,
        Minute = 4,
        Hour = 8,
        Day = 16,
        Week = 32,
        Month = 64,
        Year = 128
    };
    using Span = std::chrono::duration<double, std::milli>;

    static int ToDays(float seconds);
    static double days(Span span) { return span / std::chrono::days(1); }
    static double weeks(Span span) { return days(span) / 7; }
    static double months(Span span) { return days(span) / 30.436875f; }
    static double years(Span span) { return days(span) / 365.2425; }
    /// The largest unit of which the span holds a whole one.
    static DateTimeUnit GetLargestDateTimeUnit(Span span);
    /// Formats the parts of the time that the flags select, with a colon only between adjacent ones.
    static QString Format(std::chrono::milliseconds span, int units);

private:
    const Localizer& _localizer;
};

}
