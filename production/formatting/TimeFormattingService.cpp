#include "production/formatting/TimeFormattingService.h"

#include "ui/texts/Localizer.h"

#include <cmath>

namespace Quillmere {

namespace {

constexpr std::chrono::days oneDay(1);

QString twoDigits(qint64 number) { return QStringLiteral("%1").arg(number, 2, 10, QChar('0')); }

}

QString TimeFormattingService::FormatTime(std::chrono::milliseconds span, bool forceHourDigits) const {
    const std::chrono::hh_mm_ss time(span % oneDay);
    QString text = span.count() < 0 ? "-" : "";
    if (const auto wholeDays = abs(span) / oneDay) text += twoDigits(wholeDays) + ':';
    if (forceHourDigits || time.hours().count()) text += twoDigits(time.hours().count()) + ':';
    return text + twoDigits(time.minutes().count()) + ':' + twoDigits(time.seconds().count());
}

QString TimeFormattingService::FormatTime(double seconds, bool forceHourDigits) const {
    const std::chrono::milliseconds span(qRound64(seconds * 1000));
    if (span <= 7 * oneDay) return FormatTime(span, forceHourDigits);
    return QStringLiteral("> %1 %2").arg(span / oneDay).arg(_localizer.Localize("time.days"));
}

int TimeFormattingService::ToDays(float seconds) { return int(std::floor(seconds / 86400)); }

TimeFormattingService::DateTimeUnit TimeFormattingService::GetLargestDateTimeUnit(Span span) {
    using namespace std::chrono_literals;
    const std::pair<DateTimeUnit, double> amounts[] = {
        {Year, years(span)}, {Month, months(span)}, {Week, weeks(span)}, {Day, days(span)},
        {Hour, span / 1h},   {Minute, span / 1min}, {Second, span / 1s}, {Millisecond, span / 1ms}};
    for (const auto& [unit, amount] : amounts)
        if (amount >= 1) return unit;
    return Undefined;
}

QString TimeFormattingService::Format(std::chrono::milliseconds span, int units) {
    const std::chrono::hh_mm_ss time(span % oneDay);
    const std::pair<DateTimeUnit, qint64> parts[] = {{Hour, time.hours().count()},
                                                     {Minute, time.minutes().count()},
                                                     {Second, time.seconds().count()},
                                                     {Millisecond, time.subseconds().count()}};
    QString text;
    for (const auto& [unit, amount] : parts) {
        if (!(units & unit)) continue;
        const bool followsNeighbour = unit != Hour && (units & (unit * 2));
        text += QString(followsNeighbour ? ":" : "") + (span.count() < 0 && amount ? "-" : "") + twoDigits(amount);
    }
    return text;
}

}
