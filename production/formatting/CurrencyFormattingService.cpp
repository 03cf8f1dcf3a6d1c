#include "production/formatting/CurrencyFormattingService.h"

#include "ui/texts/Localizer.h"

#include <cmath>

namespace Quillmere {

namespace {

constexpr int DigitsShown = 3;
constexpr int LongestWhole = 5;

QString affix(qsizetype thousands) {
    static const QString first[] = {"", "K", "M"};
    return thousands < 3 ? first[thousands] : "M" + QString::number(thousands - 1);
}

/// All digits of a whole number. From the sixteenth on they are zeros, since a double doesn't hold them truly.
QString digitsOf(double whole) {
    constexpr int Exact = 15;
    if (std::abs(whole) < 1e15) return QString::number(whole, 'f', 0);
    const QStringList parts = QString::number(whole, 'e', Exact - 1).split('e');
    const int length = parts[1].toInt() + (whole < 0 ? 2 : 1);
    return QString(parts[0]).remove('.').leftJustified(length, '0');
}

/// The next larger number that has only zeros after the displayed digits.
QString roundedUp(const QString& digits) {
    const QString shown = digits.left(DigitsShown), rest = digits.mid(DigitsShown);
    const bool larger = !digits.startsWith('-') && rest.count('0') < rest.size();
    return QString::number(shown.toInt() + larger) + QString(rest.size(), '0');
}

}

QString CurrencyFormattingService::FormatCurrency(double amount, bool ceil) const {
    if (!std::isfinite(amount)) return amount > 0 ? "∞" : amount < 0 ? "-∞" : "0";
    QString digits = digitsOf(std::trunc(amount) + 0.0); // -0.0 is 0 now
    if (digits.size() <= LongestWhole) return digits;
    if (ceil) digits = roundedUp(digits);
    const auto thousands = (digits.size() - 1) / 3;
    const auto whole = digits.size() - 3 * thousands;
    QString text = digits.left(DigitsShown);
    if (whole < DigitsShown) text.insert(whole, _localizer.Localize("numberFormatting.decimalSeparator"));
    return text + affix(thousands);
}

QString CurrencyFormattingService::FormatAsInt(double amount) const {
    const QString digits = QString::number(std::round(amount), 'f', 0);
    const auto thousands = digits.size() / 3;
    const QString first = digits.left(digits.size() - 3 * thousands);
    const int estimate = first.isEmpty() ? 1 : int(std::ceil(first.toFloat() / 5)) * 5;
    return QString::number(estimate) + affix(thousands);
}

}
