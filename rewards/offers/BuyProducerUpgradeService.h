#pragma once

namespace Quillmere {

class ConfigService;
class ProducerData;
class ProducerUpgradeService;
class SoftCurrencyService;
class TimeWarpProcessService;
class TimeWarpService;

/// Carries out purchases for diamonds when a town lacks money or workers for a producer.
class BuyProducerUpgradeService {
public:
    BuyProducerUpgradeService(const TimeWarpService& times, TimeWarpProcessService& warps,
                              const SoftCurrencyService& currencies, const ProducerUpgradeService& upgrades,
                              const ConfigService& config)
        : _times(times), _warps(warps), _currencies(currencies), _upgrades(upgrades), _config(config) {}

    /// Seconds until the town can pay the producer's next level. 0 when it already can, or when it earns nothing.
    double SecondsToWarp(const ProducerData& producer) const;
    double MissingWorkers(const ProducerData& producer) const;

    void TimeWarpTillUpgradePossible(const ProducerData& producer) const;
    void BuyWorkerUpgradeWithDiamonds(ProducerData& producer) const;

private:
    const TimeWarpService& _times;
    TimeWarpProcessService& _warps;
    const SoftCurrencyService& _currencies;
    const ProducerUpgradeService& _upgrades;
    const ConfigService& _config;
};

}
