#pragma once

#include <QString>

namespace Quillmere {

class Localizer;

/// Shows amounts in three digits and a letter: 1234567 is 1.23M.
class CurrencyFormattingService {
public:
    explicit CurrencyFormattingService(const Localizer& localizer) : _localizer(localizer) {}

    /// Prices are rounded up, so that nobody is asked for more than was shown. What the player has is cut.
    QString FormatCurrency(double amount, bool ceil = false) const;
    /// A rough estimate from above: 12 is 15, 123456 is 1M.
    QString FormatAsInt(double amount) const;

private:
    const Localizer& _localizer;
};

}
