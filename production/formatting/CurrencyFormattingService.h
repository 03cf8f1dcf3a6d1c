#pragma once

#include <QString>

namespace Quillmere {

class Localizer;

/// Shows amounts in three digits and a letter: 1234567 is 1.23M.
class CurrencyFormattingService {
public:
    explicit CurrencyFormattingService(const Localizer& localizer) : _localizer(localizer) {}

    /// With `ceil` the amount is rounded up, as prices must be, so that the player never pays more than was shown.
    /// Otherwise it is rounded down.
    QString FormatCurrency(double amount, bool ceil = false) const;
    /// A rough estimate from above: 12 is 15, 123456 is 1M.
    QString FormatAsInt(double amount) const;

private:
    const Localizer& _localizer;
};

}
