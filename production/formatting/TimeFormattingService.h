#pragma once

#include <QString>
#include <chrono>

namespace Quillmere {

class Localizer;

/// Shows how long something still takes.
class TimeFormattingService {
public:
    explicit TimeFormattingService(const Localizer& localizer) : _localizer(localizer) {}

    /// A countdown such as 01:02:05, with days in front when there are any.
    /// Hours are left out when there are none, unless they are forced.
    QString FormatTime(std::chrono::milliseconds span, bool forceHourDigits = false) const;
    /// The same, but above a week only the days: "> 8 days".
    QString FormatTime(double seconds, bool forceHourDigits = false) const;

private:
    const Localizer& _localizer;
};

}
