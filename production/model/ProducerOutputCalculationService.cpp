#include "production/model/ProducerOutputCalculationService.h"

#include "production/model/ProductionBonusService.h"
#include "production/model/ProductionFactors.h"
#include "state/ConfigService.h"
#include "state/towns/ProducerData.h"
#include "state/towns/TownData.h"

#include <cmath>

namespace Quillmere {
namespace {

/// The share of its full output that a producer makes with these supplies.
float supplyFactor(const ProducerData& producer, float efficiency) {
    return (producer.DataParent->TradeBonusFromOtherTowns + 1) * efficiency;
}

}

/// Keep the order of the factors, for it affects the last digit of the results.
void ProducerOutputCalculationService::CalculateCurrencyOutput(ProducerData& producer) const {
    const double level = producer.OutputLevel;
    if (level == 0) return;
    const TownData& town = *producer.DataParent;
    const double tap = producer.TapFactor;
    const double production = _productionBonus.BonusValue();
    const double manager = town.WorkerManagerData->BonusFactor;
    const double boost = boostOf(producer);
    const double supply = supplyFactor(producer, producer.TotalProductionEfficiency());
    const ActionEventBonus event = _actionEvents ? _actionEvents->current() : ActionEventBonus();

    // Tapping raises both levels by amounts that depend on the output level.
    const double tappedLevel = level + std::trunc(_config.TapMaxOutputLevelAddition(level)) + event.LevelBonus;
    const double workerLevel = producer.WorkerLevel;
    const double tappedWorkerLevel =
        workerLevel + std::trunc(_config.TapMaxWorkerLevelAddition(level)) + event.WorkerBonus;

    const double money = _config.ProducerMoneyOutput(producer, level);
    const double moneyByTapping = (_config.ProducerMoneyOutput(producer, tappedLevel) - money) * tap * supply;
    const double labour = _config.ProducerLabourProduced(producer, workerLevel) * manager;
    const double tappedLabour = _config.ProducerLabourProduced(producer, tappedWorkerLevel) * manager;
    const double glory = _config.ProducerGloryOutput(producer, level);
    const double gloryByTapping = (_config.ProducerGloryOutput(producer, tappedLevel) - glory) * tap * supply;
    const double product = CalculateConsistentProductOutputForProducer(producer);
    const double tappedProduct = CalculateConsistentProductOutputForOutputLevel(producer, tappedLevel);

    producer.SetLabourPerSecond(labour * production, (tappedLabour - labour) * tap * production);
    const double speed = producer.TotalLabourPerSecond();
    const double eventSeconds = speed > 0 ? tap * producer.LabourNeededPerTick / speed : 0;
    producer.SetMoneyPerTick(money * supply * production,
                             moneyByTapping * production + event.BestProducerMoneyBonus * eventSeconds);
    producer.SetGloryPerTick(glory * supply * production * boost,
                             gloryByTapping * production * boost + event.BestProducerGloryBonus * eventSeconds);
    producer.SetProductOutput(product, (tappedProduct - product) * tap);
}

double ProducerOutputCalculationService::CalculateMoneyPerTick(const ProducerData& producer, double outputLevel,
                                                               float efficiency) const {
    return _config.ProducerMoneyOutput(producer, outputLevel) * supplyFactor(producer, efficiency) *
           _productionBonus.BonusValue();
}

double ProducerOutputCalculationService::CalculateGloryPerTick(const ProducerData& producer, double outputLevel,
                                                               float efficiency) const {
    return _config.ProducerGloryOutput(producer, outputLevel) * supplyFactor(producer, efficiency) *
           _productionBonus.BonusValue() * boostOf(producer);
}

double ProducerOutputCalculationService::boostOf(const ProducerData& producer) const {
    return _boosts ? _boosts->ProducerBoost(producer) : 1;
}

double ProducerOutputCalculationService::CalculateConsistentProductOutput(const ProducerData& producer,
                                                                          double outputLevel, double workerCount,
                                                                          double efficiency) const {
    if (outputLevel == 0) return 0;
    return _config.ProducerOutput(producer, outputLevel) * efficiency +
           _config.ProducerResourceOutputWorkerCount(producer, workerCount);
}

double
ProducerOutputCalculationService::CalculateConsistentProductOutputForProducer(const ProducerData& producer) const {
    return CalculateConsistentProductOutputForOutputLevel(producer, producer.OutputLevel);
}

double ProducerOutputCalculationService::CalculateConsistentProductOutputForOutputLevel(const ProducerData& producer,
                                                                                        double outputLevel) const {
    return CalculateConsistentProductOutput(producer, outputLevel, producer.WorkersSpent,
                                            producer.TotalProductionEfficiency());
}

}
