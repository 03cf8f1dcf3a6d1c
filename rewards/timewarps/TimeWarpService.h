#pragma once

#include "core/kinds/SoftCurrency.h"

namespace Quillmere {

class ConfigService;
class ProducerData;
class RegionData;
class TownData;

/// Computes the earnings of towns in a span of time, and the time that they need for an amount.
class TimeWarpService {
public:
    explicit TimeWarpService(const ConfigService& config) : _config(config) {}

    /// Seconds that a time warp skips.
    float GetTownTimeWarpDuration() const;
    float GetRegionTimeWarpDuration() const;

    /// The town's earnings of a currency in this time. They are 0 for currencies other than money and glory.
    double CalculateCurrency(SoftCurrency currency, const TownData& town, double seconds, float factor = 1) const;
    double CalculateTownTimeWarpCurrencyGain(SoftCurrency currency, const TownData& town) const;
    double CalculateRegionTimeWarpCurrencyGain(SoftCurrency currency, const RegionData& region) const;
    double CalculateRegionTimeWarpCurrencyGain(SoftCurrency currency, const RegionData& region, float seconds) const;

    bool CanTimeWarp(const TownData& town) const;

    /// Seconds until the town has earned this much more, with what its next levels pay. Infinite when it earns nothing.
    double CalculateTime(const TownData& town, double money) const;
    /// Seconds until the town can pay the producer's next upgrade.
    double CalculateTime(const TownData& town, const ProducerData& producer) const;

private:
    const ConfigService& _config;
};

}
