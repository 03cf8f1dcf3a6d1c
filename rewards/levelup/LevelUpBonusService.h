#pragma once

namespace Quillmere {

class ConfigService;
class SoftCurrencyService;
class TownData;

/// The bonus that a town may take once for all levels since the last one.
class LevelUpBonusService {
public:
    LevelUpBonusService(const SoftCurrencyService& currencies, const ConfigService& config)
        : _currencies(currencies), _config(config) {}

    double CalculateDiamondCostsForBonus(const TownData& town) const;
    double CalculateMoneyBonus(const TownData& town) const;
    double CalculateWorkerBonus(const TownData& town) const;

    void ApplyLevelUpBoni(TownData& town) const;
    /// Marks the bonus as taken, so that the next one is for later levels.
    void ResetLevelUpBoniData(TownData& town) const;

private:
    const SoftCurrencyService& _currencies;
    const ConfigService& _config;
};

}
