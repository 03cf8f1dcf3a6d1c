#pragma once

#include <QString>

/// Tables for showing the prices of a store. A code that they lack gives "missing".
namespace Quillmere::CurrencyList {

/// The symbol of an ISO 4217 currency.
QString GetSymbol(const QString& isoCode);
/// The locale of a three-letter language code: "ENU" is "en-US".
QString GetCountryCode(const QString& code);

}
