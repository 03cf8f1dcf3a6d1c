#include "engine/time/DateTime.h"

#include <QRegularExpression>

#include <algorithm>
#include <cmath>

namespace Quillmere {

namespace {

using namespace std::chrono;

constexpr TimeSpan UnixEpoch = sys_days(year(1970) / 1 / 1) - sys_days(year(1) / 1 / 1);

/// The span that texts can express, for their years have four digits.
constexpr TimeSpan AllYears = sys_days(year(10000) / 1 / 1) - sys_days(year(1) / 1 / 1);

TimeSpan spanOf(double seconds) {
    const double most = totalSeconds(AllYears);
    return std::isnan(seconds) ? TimeSpan()
                               : TimeSpan(std::llround(std::clamp(seconds, -most, most) * TimeSpan::period::den));
}

}

DateTime::DateTime(const QDateTime& moment) : DateTime(UnixEpoch + milliseconds(moment.toMSecsSinceEpoch())) {}

DateTime DateTime::fromUnixMilliseconds(double milliseconds) {
    return DateTime(UnixEpoch).addSeconds(milliseconds / 1000);
}

double DateTime::unixMilliseconds() const { return duration<double, std::milli>(_sinceYearOne - UnixEpoch).count(); }

QDateTime DateTime::local() const {
    return QDateTime::fromMSecsSinceEpoch(floor<milliseconds>(_sinceYearOne - UnixEpoch).count());
}

DateTime DateTime::addSeconds(double seconds) const {
    return DateTime(std::clamp(_sinceYearOne + spanOf(seconds), TimeSpan(), AllYears - TimeSpan(1)));
}

QString DateTime::toText() const {
    if (*this == DateTime()) return "0001-01-01T00:00:00.0000000"; // of no zone, as in its binary form
    const QDateTime utc = local().toUTC();
    return utc.toString("yyyy-MM-ddTHH:mm:ss.") +
           QStringLiteral("%1Z").arg((_sinceYearOne % seconds(1)).count(), 7, 10, QChar('0'));
}

std::optional<DateTime> DateTime::fromText(const QString& text) {
    static const QRegularExpression form(
        "^(\\d{4}-\\d\\d-\\d\\d)[T ](\\d\\d:\\d\\d:\\d\\d)(?:\\.(\\d{1,7}))?(?:Z|([+-])(\\d\\d):(\\d\\d))?$");
    const QRegularExpressionMatch match = form.match(text);
    const QDate day = QDate::fromString(match.captured(1), Qt::ISODate);
    const QTime time = QTime::fromString(match.captured(2), "HH:mm:ss");
    if (!day.isValid() || !time.isValid()) return std::nullopt;
    const TimeSpan fraction(match.captured(3).leftJustified(7, '0').toInt());
    const TimeSpan offset = hours(match.captured(5).toInt()) + minutes(match.captured(6).toInt());
    return DateTime(QDateTime(day, time, Qt::UTC)) + fraction - (match.captured(4) == "-" ? -offset : offset);
}

// The highest two bits say which kind of time it is: 01 is UTC. The default, the first of the year 1, is 0.
qint64 DateTime::toBinary() const { return *this == DateTime() ? 0 : _sinceYearOne.count() | qint64(1) << 62; }

DateTime DateTime::fromBinary(qint64 binary) { return DateTime(TimeSpan(binary & ((qint64(1) << 62) - 1))); }

}
