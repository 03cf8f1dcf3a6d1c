#pragma once

#include "core/configuration/KingdomConfig.h"

namespace Quillmere {

/// Prices in diamonds.
struct CurrencyConfig {
    float diamondsToWorker = 100;
    float diamondsToBuildSecond = 0.05f;
    float diamondsToTimewarpSeconds = 0.5f;
    float maximumDiamondCost = 99999;
    float diamondsToBuildingMaterial = 20;

    DESCRIBE(diamondsToWorker, diamondsToBuildSecond, diamondsToTimewarpSeconds, maximumDiamondCost,
             diamondsToBuildingMaterial)
};

struct ProductionConfig {
    /// The least efficiency of a supply path.
    float minimalEfficiency = 0;
    /// The share of its production that a town keeps up while the game is closed.
    float offlineTimeProduction = 0.5f;
    /// Seconds that the game must have been closed before the player is paid for them.
    float minimumOfflineDuration = 60;
    /// The factor on offline earnings for watching an advert.
    float adBonus = 2;
    float bonusUsePerDay = 3;
    /// Seconds of production bonus in one grant.
    float bonusTime = 14400;
    /// The factors on production without and with the bonus.
    float defaultValue = 1;
    float bonusValue = 2;
    int diamondCostsForAdBonus = 10;
    int diamondCostsOfflineEarningsBoost = 10;

    DESCRIBE(minimalEfficiency, offlineTimeProduction, minimumOfflineDuration, adBonus, bonusUsePerDay, bonusTime,
             defaultValue, bonusValue, diamondCostsForAdBonus, diamondCostsOfflineEarningsBoost)
};

/// Tapping raises a producer's tap factor from 0 towards 1; time lowers it again.
struct TapConfig {
    float baseIncrease = 0.2f;
    /// The loss of the tap factor in a sixtieth of a second, at the lower and the upper end of the curve.
    float baseReduction = 0.0015f;
    float maxReduction = 0.003f;
    /// The factor on the loss once the player has not tapped for `secondsAfterCooldownStart`.
    float cooldownReduction = 6;
    float secondsAfterCooldownStart = 0.25f;
    /// Levels added at a full tap factor; x is the output level.
    Expression maxOutputLevelAddition = "3 * x";
    Expression maxWorkerLevelAddition = "12 * x";
    /// Gain and loss over the tap factor x.
    Expression increaseCurve = "(x-1)^2";
    Expression decreaseCurve = "x^2";

    DESCRIBE(baseIncrease, baseReduction, maxReduction, cooldownReduction, secondsAfterCooldownStart,
             maxOutputLevelAddition, maxWorkerLevelAddition, increaseCurve, decreaseCurve)
};

struct GlobalTownConfig {
    /// Building material for each town level gained.
    float buildingCurrencyForLevel = 1;
    /// The bonus of a trade road for each level of the town at its start.
    float levelToTradingPower = 0.05f;

    DESCRIBE(buildingCurrencyForLevel, levelToTradingPower)
};

struct ProducerUpgradeConfig {
    /// Output levels at which the building changes its look; the third look also needs an active blueprint.
    std::vector<int> visualUpgradeLevel = {1, 15, 100};

    DESCRIBE(visualUpgradeLevel)
};

struct ProducerUpgradeConfigs {
    OrderedMap<ProducerType, ProducerUpgradeConfig> producerUpgradeConfigs = forEveryProducer<ProducerUpgradeConfig>();

    DESCRIBE(producerUpgradeConfigs)
};

}
