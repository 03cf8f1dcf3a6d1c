#pragma once

namespace Quillmere {

class ConfigService;
class KingdomData;
class KingdomDataRepository;
class TownData;

class TradeCalculationService {
public:
    TradeCalculationService(KingdomDataRepository& kingdom, const ConfigService& config);

    /// Updates the bonus of all roads that start in the town.
    void CalculateTradePower(const TownData& town) const;
    /// Updates the town's bonus: the sum over all roads that lead to it from a built town.
    void CalculateTradeBonus(TownData& town) const;

private:
    const KingdomData& _kingdom;
    const ConfigService& _config;
};

}
