#pragma once

namespace Quillmere {

class KingdomData;
class KingdomDataRepository;

/// Adds and spends the kingdom's diamonds.
class HardCurrencyService {
public:
    explicit HardCurrencyService(KingdomDataRepository& repository);

    /// Adds diamonds, or takes them away with a negative amount. Infinity and NaN are refused.
    void AddHardCurrency(double amount) const;
    /// Spends diamonds. Returns false, and takes none, when there are too few.
    bool RequestHardCurrency(double amount) const;

private:
    KingdomData& _kingdom;
};

}
