#pragma once

#include "core/kinds/SoftCurrency.h"

namespace Quillmere {

class MessagingService;
class TownData;

/// Adds and spends a town's money, glory and workers, and counts the totals. All changes must be made through this
/// class.
class SoftCurrencyService {
public:
    explicit SoftCurrencyService(const MessagingService& messages) : _messages(messages) {}

    /// Adds an amount, or takes it away if it is negative. Infinity and NaN are refused.
    void AddCurrency(TownData& town, SoftCurrency currency, double amount) const;
    /// Spends an amount. Returns false, and takes nothing, when the town has too little.
    bool RequestCurrency(TownData& town, SoftCurrency currency, double requestedAmount) const;

private:
    const MessagingService& _messages;
};

}
