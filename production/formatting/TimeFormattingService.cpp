#include "production/formatting/TimeFormattingService.h"

#include "ui/texts/Localizer.h"

namespace Quillmere {

namespace {

using std::chrono::days;
using std::chrono::hours;

QString twoDigits(qint64 number) { return QStringLiteral("%1").arg(number, 2, 10, QChar('0')); }

}

QString TimeFormattingService::FormatTime(std::chrono::milliseconds span, bool forceHourDigits) const {
    const std::chrono::hh_mm_ss time(span % days(1));
    QString text = span.count() < 0 ? "-" : "";
    if (const auto wholeDays = abs(span) / days(1)) text += twoDigits(wholeDays) + ':';
    if (forceHourDigits || time.hours().count()) text += twoDigits(time.hours().count()) + ':';
    return text + twoDigits(time.minutes().count()) + ':' + twoDigits(time.seconds().count());
}

QString TimeFormattingService::FormatTime(double seconds, bool forceHourDigits) const {
    const std::chrono::milliseconds span(qRound64(seconds * 1000));
    if (span <= days(7)) return FormatTime(span, forceHourDigits);
    return QStringLiteral("> %1 %2").arg(span / days(1)).arg(_localizer.Localize("time.days"));
}

}
