#pragma once

namespace Quillmere {

class ConfigService;
class KingdomData;
class KingdomDataRepository;
class TownData;

class TradeCalculationService {
public:
    TradeCalculationService(KingdomDataRepository& kingdom, const ConfigService& config);

    /// What the roads that start in the town carry.
    void CalculateTradePower(const TownData& town) const;
    /// What the town gets from all roads that reach it from a built town.
    void CalculateTradeBonus(TownData& town) const;

private:
    const KingdomData& _kingdom;
    const ConfigService& _config;
};

}
