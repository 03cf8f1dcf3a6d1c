#pragma once

#include "core/configuration/Expression.h"
#include "core/configuration/RewardConfig.h"
#include "core/kinds/InventoryItemType.h"
#include "core/kinds/UsageType.h"

#include "engine/data/VectorMembers.h"

namespace Quillmere {

/// When the player may watch the next advert for a reward.
struct AdsConfig {
    float secondsBetweenAds = 300;
    /// Adverts in a day.
    float poolSize = 3;
    bool useSecondsBetweenAds = false;
    bool usePoolSize = false;
    /// Whether the day's count is reset at every start of the game.
    bool resetPoolOnStart = true;

    DESCRIBE(secondsBetweenAds, poolSize, useSecondsBetweenAds, usePoolSize, resetPoolOnStart)
};

/// Diamonds for using an item that the player does not own.
struct ItemCostConfig {
    OrderedMap<InventoryItemType, int> costs = {
        {InventoryItemType::EventfulDays, 100},
        {InventoryItemType::RegionTimeWarp, 100},
        {InventoryItemType::RetrainWorkers, 100},
        {InventoryItemType::TownTimeWarp, 100},
    };

    DESCRIBE(costs)
};

/// Diamonds for unlocking a manager.
struct ManagerCostConfig {
    OrderedMap<UsageType, int> costs = {{UsageType::Distribute, 100}, {UsageType::Maximize, 100}};

    DESCRIBE(costs)
};

/// While eventful days last, the next action event comes after x to y seconds.
struct EventfulDaysConfig {
    QVector2D defaultValue;
    QVector2D bonusValue = {2, 5};
    /// Seconds in one grant.
    float bonusTime = 120;

    DESCRIBE(defaultValue, bonusValue, bonusTime)
};

/// Seconds of production that a time warp pays at once.
struct TimeWarpConfig {
    float townTimewarpDuration = 14400;
    float regionTimewarpDuration = 3600;

    DESCRIBE(townTimewarpDuration, regionTimewarpDuration)
};

struct PowerUpConfig {
    ItemCostConfig itemCost;
    ManagerCostConfig managerCost;
    EventfulDaysConfig eventfulDays;
    TimeWarpConfig timeWarps;

    DESCRIBE(itemCost, managerCost, eventfulDays, timeWarps)
};

/// Action events: for a short time taps on one producer pay more and may win diamonds.
struct EventConfig {
    /// Seconds until the first event and between later ones, from x to y.
    QVector2D firstStart = {120, 120};
    QVector2D nextStart = {180, 360};
    /// The chance of a diamond at each tap, and its factor after x diamonds of the same event.
    float diamondChance = 0.03f;
    Expression diamondChanceReduction = "0.97^x";
    /// Seconds.
    float duration = 15;
    float levelBonus = 3;
    float workerBonus = 3;
    /// A producer that is fully tapped earns this many times the town's income, in addition to its own.
    float incomeFactor = 20;
    /// The factor on the duration for watching an advert.
    float bonusDuration = 2;
    int diamondCostsForAdditionalDuration = 5;

    DESCRIBE(firstStart, nextStart, diamondChance, diamondChanceReduction, duration, levelBonus, workerBonus,
             incomeFactor, bonusDuration, diamondCostsForAdditionalDuration)
};

struct DailyRewardConfig {
    RewardConfig reward;
    /// The weight of this reward when one is drawn.
    int frequency = 10;

    DESCRIBE(reward, frequency)
};

/// The candidates for each slot of a daily bonus card.
struct DailyBonusConfig {
    std::vector<DailyRewardConfig> smallRevealedRewards;
    std::vector<DailyRewardConfig> smallHiddenRewards;
    std::vector<DailyRewardConfig> mediumRevealedRewards;
    std::vector<DailyRewardConfig> mediumHiddenRewards;
    std::vector<DailyRewardConfig> largeRewards;
    /// Diamonds for uncovering a hidden reward.
    float buyDailyBonusRewardDiamondCosts = 100;
    float cardLifePeriodInSeconds = 2592000;

    DESCRIBE(smallRevealedRewards, smallHiddenRewards, mediumRevealedRewards, mediumHiddenRewards, largeRewards,
             buyDailyBonusRewardDiamondCosts, cardLifePeriodInSeconds)
};

}
