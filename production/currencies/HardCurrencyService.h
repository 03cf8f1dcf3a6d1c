#pragma once

namespace Quillmere {

class KingdomData;
class KingdomDataRepository;

/// Adds and spends the kingdom's diamonds.
class HardCurrencyService {
public:
    explicit HardCurrencyService(KingdomDataRepository& repository);

    /// Takes away with a negative amount. One that is no finite number is refused.
    void AddHardCurrency(double amount) const;
    /// Whether there were this many. If not, none is taken.
    bool RequestHardCurrency(double amount) const;

private:
    KingdomData& _kingdom;
};

}
