#pragma once

#include "core/configuration/Expression.h"
#include "core/configuration/RewardConfig.h"
#include "core/kinds/BossTownType.h"
#include "core/kinds/UsageType.h"

namespace Quillmere {

/// One stage of an achievement.
struct AchievementConfig {
    /// The progress that completes it.
    double max = 5;
    /// Diamonds.
    double reward = 5;

    QString ToString() const;

    DESCRIBE(max, reward)
};

struct AchievementsConfig {
    /// By achievement and stage: "buildTowns_2".
    OrderedMap<QString, AchievementConfig> achievements = everyStage();

    DESCRIBE(achievements)

private:
    static OrderedMap<QString, AchievementConfig> everyStage();
};

struct VIPLevel {
    int points = 0;
    /// The free uses in a day on this level; 0 for kinds that are not listed.
    OrderedMap<UsageType, int> uses = {
        {UsageType::Distribute, 1},     {UsageType::EventfulDays, 1},   {UsageType::Maximize, 1},
        {UsageType::RegionTimeWarp, 1}, {UsageType::RetrainWorkers, 1}, {UsageType::TownTimeWarp, 1},
        {UsageType::WonderDonate, 1},
    };

    DESCRIBE(points, uses)
};

struct VIPConfig {
    /// The levels in ascending order of their points.
    std::vector<VIPLevel> levels = {VIPLevel()};
    /// By store product.
    OrderedMap<QString, int> vIPPointsForPackages = {
        {"com.tallowby.fernhallow.premium.t1", 360},
        {"com.tallowby.fernhallow.premium.t2", 1080},
        {"com.tallowby.fernhallow.premium.t3", 3200},
        {"com.tallowby.fernhallow.dailybonuscard.t1", 360},
        {"com.tallowby.fernhallow.dailybonuscard.t2", 720},
        {"com.tallowby.fernhallow.dailybonuscard.t3", 1600},
        {"com.tallowby.fernhallow.t5", 800},
        {"com.tallowby.fernhallow.t10", 1600},
        {"com.tallowby.fernhallow.t20", 3840},
        {"com.tallowby.fernhallow.t50", 11200},
        {"com.tallowby.fernhallow.t60", 25600},
    };

    DESCRIBE(levels, vIPPointsForPackages)
};

struct BossTownConfig {
    /// By level of the boss town.
    OrderedMap<int, RewardConfig> rewards;
    /// From this level on `continiousReward` is paid each time after `continiousRewardLevelStep` levels.
    int minLevelContiniousReward = 50;
    int continiousRewardLevelStep = 1;
    RewardConfig continiousReward;
    int levelToUnlockNextSetting = 40;
    double timeTillResetInSecond = 259200;

    DESCRIBE(rewards, minLevelContiniousReward, continiousRewardLevelStep, continiousReward, levelToUnlockNextSetting,
             timeTillResetInSecond)
};

struct BossTownConfigs {
    OrderedMap<BossTownType, BossTownConfig> bossTowns = {{BossTownType::GrasSettingBoss, BossTownConfig()}};
    /// Diamonds for more time in a boss town, and how much they buy.
    double costsToAddTime = 150;
    double additionalTimeInSeconds = 86400;

    DESCRIBE(bossTowns, costsToAddTime, additionalTimeInSeconds)
};

struct ManagerConfig {
    /// Diamonds for one more use of a manager, after x uses beyond those that the VIP level allows.
    Expression managerUseCosts = "x*50 - 150";

    DESCRIBE(managerUseCosts)
};

struct TutorialsConfig {
    /// By tutorial step.
    OrderedMap<QString, RewardConfig> tutorialRewards = {
        {"BuildChruchInFirstTownPopup", RewardConfig()},
        {"BuildSixthTownPopup", RewardConfig()},
        {"ReachEndOfIslandPopup", RewardConfig()},
    };

    DESCRIBE(tutorialRewards)
};

struct BluePrintPartConfig {
    /// The weight of this part when one is drawn.
    int rarity = 1;
    bool canDrop = true;

    QString ToString() const;

    DESCRIBE(rarity, canDrop)
};

struct BluePrintConfig {
    QString id = "bluePrint";
    /// The factor of the finished blueprint on the glory of its producers.
    float producerBoost = 2;
    /// The number of its picture.
    int sprite = 0;
    /// Its place in the list.
    int index = 0;
    /// Seconds.
    int timeToAssemble = 60;
    OrderedMap<int, BluePrintPartConfig> parts = {{0, {}}, {1, {}}, {2, {}}, {3, {}}};

    QString ToString() const;

    DESCRIBE(id, producerBoost, sprite, index, timeToAssemble, parts)
};

struct BluePrintsConfig {
    std::vector<BluePrintConfig> bluePrintConfigs = {BluePrintConfig()};

    DESCRIBE(bluePrintConfigs)
};

struct WorkerManagerConfig {
    float bonusDurationInHours = 12;
    /// The factor on the labour of the town while the bonus lasts.
    float bonusFactor = 2;

    void describe(Members& members) {
        members("_bonusDurationInHours", bonusDurationInHours);
        members("_bonusFactor", bonusFactor);
    }
};

struct WonderConfig {
    /// The largest donation of each button. A button's range begins above that of the one before.
    std::vector<double> donationAmounts = {5, 10, 20};

    void describe(Members& members) { members("_donationAmounts", donationAmounts); }
};

struct PremiumConfig {
    /// The diamonds for a premium package, by store product, when the player already has premium for ever.
    OrderedMap<QString, double> premiumPackageToDiamonds = {
        {"com.tallowby.fernhallow.premium.t1", 350},
        {"com.tallowby.fernhallow.premium.t2", 1000},
        {"com.tallowby.fernhallow.premium.t3", 3840},
    };

    void describe(Members& members) { members("_premiumPackageToDiamonds", premiumPackageToDiamonds); }
};

}
