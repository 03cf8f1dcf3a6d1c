#pragma once

#include "core/kinds/SoftCurrency.h"

namespace Quillmere {

class MessagingService;
class TownData;

/// The only way to earn and to spend a town's money, glory and workers, and to have it counted.
class SoftCurrencyService {
public:
    explicit SoftCurrencyService(const MessagingService& messager) : _messager(messager) {}

    /// Takes away with a negative amount. One that is no finite number is refused.
    void AddCurrency(TownData& town, SoftCurrency currency, double amount) const;
    /// Whether the town had this much. If not, it keeps what it has.
    bool RequestCurrency(TownData& town, SoftCurrency currency, double requestedAmount) const;

private:
    const MessagingService& _messager;
};

}
