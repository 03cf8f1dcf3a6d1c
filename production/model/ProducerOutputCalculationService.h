#pragma once

namespace Quillmere {

class ActionEventBonuses;
class ConfigService;
class ProducerBoosts;
class ProducerData;
class ProductionBonusService;

/// Computes a producer's output from its levels, its supplies and all bonuses.
class ProducerOutputCalculationService {
public:
    ProducerOutputCalculationService(const ConfigService& config, const ProductionBonusService& productionBonus,
                                     const ActionEventBonuses* actionEvents, const ProducerBoosts* boosts)
        : _config(config), _productionBonus(productionBonus), _actionEvents(actionEvents), _boosts(boosts) {}

    /// Money and glory per tick, labour per second and the product for other producers. Each has a constant part and
    /// one that lasts while the player taps. The values of a producer that is not built are left unchanged.
    void CalculateCurrencyOutput(ProducerData& producer) const;

    /// The same money and glory without tapping, as they would be at another level or with other supplies.
    double CalculateMoneyPerTick(const ProducerData& producer, double outputLevel, float efficiency) const;
    double CalculateGloryPerTick(const ProducerData& producer, double outputLevel, float efficiency) const;

    /// The product that a producer delivers without tapping.
    double CalculateConsistentProductOutput(const ProducerData& producer, double outputLevel, double workerCount,
                                            double efficiency) const;
    double CalculateConsistentProductOutputForProducer(const ProducerData& producer) const;
    double CalculateConsistentProductOutputForOutputLevel(const ProducerData& producer, double outputLevel) const;

private:
    double boostOf(const ProducerData& producer) const;

    const ConfigService& _config;
    const ProductionBonusService& _productionBonus;
    const ActionEventBonuses* _actionEvents;
    const ProducerBoosts* _boosts;
};

}
