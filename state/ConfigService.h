/*
 * Answers questions about the game's balance from one configuration document. A caller names a
 * town or a producer by its place, often together with a level, and gets back a plain number, a
 * switch or a reward entry. The document comes from a function handed to the constructor, and all
 * queries share the one copy that it yields. Records of towns and producers convert to places, so
 * a caller that holds a record can pass it directly.
 */
#pragma once

#include "core/kinds/BossTownType.h"
#include "core/kinds/ProducerType.h"
#include "core/kinds/RegionName.h"
#include "engine/data/OrderedMap.h"

#include <QStringList>
#include <QVector2D>

#include <functional>
#include <memory>

namespace Quillmere {

// Forward declarations are enough here because the queries hand these types out by reference or
// pointer. Code that looks into a returned entry, or that supplies the load function, has to
// include the definition, as the test does.
struct Config;
struct DailyRewardConfig;
struct ProducerConfig;
struct RewardConfig;
struct TownConfig;
struct WonderConfig;
class Expression;
class ProducerData;
class TownData;

/// The keys of a town in the configuration.
struct TownPlace {
    TownPlace(RegionName region, QString town) : region(region), town(std::move(town)) {}
    // Not explicit, so a TownData can stand wherever a place is asked for. The place holds its own
    // values of the keys and no reference to the record.
    TownPlace(const TownData& town);

    // Both keys are needed, since the document lists towns beneath their region.
    RegionName region;
    QString town;
};

/// The keys of a producer in the configuration.
struct ProducerPlace {
    ProducerPlace(TownPlace town, ProducerType type) : town(std::move(town)), type(type) {}
    // Converts in the same way, so the region, the town and the type must all follow from the
    // producer's record alone.
    ProducerPlace(const ProducerData& producer);

    TownPlace town;
    ProducerType type;
};

/// The balance values of the configuration in the form that the rules need: formulas are calculated and prices rounded
/// down.
///
/// The document is loaded at the first query, and kept. A query for a missing entry throws, unless noted otherwise. A
/// range of levels excludes its first level and includes its last.
class ConfigService {
public:
    using Load = std::function<Quillmere::Config()>;
    // When the function throws, the exception reaches the caller of the query and nothing is
    // stored, so the next query calls the function again. It can therefore run more than once, and
    // what it captures must stay valid until a load has succeeded.
    explicit ConfigService(Load load);
    // Only declared here, because the unique pointer needs the complete Config to delete it.
    ~ConfigService();

    // The return type is qualified because inside the class the plain name means this method. The
    // service owns the document, so the reference must not outlive it.
    const Quillmere::Config& Config() const;

    double ProducerInputA(const ProducerPlace& producer, double level) const;
    double ProducerInputB(const ProducerPlace& producer, double level) const;
    double ProducerGloryOutput(const ProducerPlace& producer, double level) const;
    // Outputs keep their fraction: "x + 0.9" gives 1.9 at level 1.
    double ProducerMoneyOutput(const ProducerPlace& producer, double level) const;
    // Rounds towards minus infinity, not towards zero: "47.9 - 48.4*x" gives 47 at level 0, and -1
    // at level 1, where the formula yields -0.5.
    double ProducerMoneyCost(const ProducerPlace& producer, double level) const;
    double ProducerWorkerCost(const ProducerPlace& producer, double level) const;
    double ProducerLabourNeeded(const ProducerPlace& producer, double level) const;
    double ProducerLabourProduced(const ProducerPlace& producer, double level) const;
    double ProducerOutput(const ProducerPlace& producer, double level) const;
    double ProducerResourceOutputWorkerCount(const ProducerPlace& producer, double workers) const;
    const std::vector<int>& ProducerVisualUpgradeLevel(ProducerType producerType) const;

    double TownTemplateBuildCost(const TownPlace& town) const;
    double TownTemplateBuildTime(const TownPlace& town) const;
    double TownTemplateStartMoney(const TownPlace& town) const;
    double TownTemplateStartWorker(const TownPlace& town) const;
    double TownTemplateTownHallUnlockLevel(const TownPlace& town) const;
    bool TownTemplateBuildOnStart(const TownPlace& town) const;
    bool TownTemplateBuildingLocked(const TownPlace& town) const;

    double TownLayoutGloryToLevel(const TownPlace& town, double level) const;
    double TownLayoutWorkersGained(const TownPlace& town, double level) const;
    double TownLayoutMoneyGained(const TownPlace& town, double level) const;
    double TownLayoutDiamondsGained(const TownPlace& town, double level) const;
    double TownLayoutDiamondsRequired(const TownPlace& town, double level) const;
    // Rounds each level before adding. With "x + 0.7", the range from 3 to 5 takes levels 4 and 5
    // and gives 4 + 5 = 9, while rounding the sum 10.4 would give 10. A range that ends at or
    // below its start gives 0.
    double TownLayoutDiamondsRequired(const TownPlace& town, double fromLevel, double toLevel) const;
    double TownLayoutMoneyGainedFromBonus(const TownPlace& town, double level) const;
    // Both ends lose their fraction first: 2.7 to 4.9 covers levels 3 and 4, so "x + 0.25" adds up
    // to 3.25 + 4.25 = 7.5. Unlike the diamonds required, the gains are not rounded.
    double TownLayoutMoneyGainedFromBonus(const TownPlace& town, double fromLevel, double toLevel) const;
    double TownLayoutWorkersGainedFromBonus(const TownPlace& town, double level) const;
    double TownLayoutWorkersGainedFromBonus(const TownPlace& town, double fromLevel, double toLevel) const;
    double TownBuildingCurrencyForLevel() const;
    double TownLevelToTradingPower() const;

    double GetTapIncreaseCurveValue(double value) const;
    double GetTapDecreaseCurveValue(double value) const;
    double TapMaxOutputLevelAddition(double level) const;
    double TapMaxWorkerLevelAddition(double level) const;
    double TapBaseIncrease() const;
    double TapBaseReduction() const;
    double TapMaxReduction() const;
    double TapCooldownReduction() const;
    double TapSecondsAfterCooldownStart() const;

    double CurrencyDiamondsToWorker() const;
    double CurrencyDiamondsToBuildSecond() const;
    double CurrencyDiamondsToTimeWarpSeconds() const;
    double CurrencyMaximumDiamondCost() const;
    double CurrencyDiamondsToBuildingMaterial() const;

    double AdsSecondsBetweenAds() const;
    bool AdsUseSecondsBetweenAds() const;
    double AdsPoolSize() const;
    bool AdsUsePoolSize() const;
    bool AdsResetPoolOnStart() const;

    double ProductionMinimalEfficiency() const;
    double ProductionOfflineTimeProduction() const;
    double ProductionMinimumOfflineDuration() const;
    double ProductionAdBonus() const;
    double ProductionBonusUsePerDay() const;
    double ProductionBonusTime() const;
    double ProductionBonusValue() const;
    double ProductionDefaultValue() const;
    int ProductionDiamondCostsForAdBonus() const;
    int ProductionDiamondCostsOfflineEarningsBoost() const;

    double PowerUpTimeWarpTownDuration() const;
    double PowerUpTimeWarpRegionDuration() const;
    double EventfulDaysBonusTime() const;
    QVector2D EventfulDaysBonusValue() const;
    QVector2D EventfulDaysDefaultValue() const;

    QVector2D EventsFirstStart() const;
    QVector2D EventsNextStart() const;
    double EventsDiamondChance() const;
    double EventsDuration() const;
    double EventsLevelBonus() const;
    double EventsWorkerBonus() const;
    double EventsIncomeFactor() const;
    double EventsBonusDuration() const;
    int EventsDiamondsCostsForAdditionalDuration() const;
    const Expression& EventsDiamondChanceReductionExpression() const;
    double EventDiamondChanceReduction(int numberOfDiamonds) const;

    // Throws for a type that the document does not list, whereas the single reward below answers
    // such a gap with a null pointer.
    double BossTownTimer(BossTownType type) const;
    /// None when the level has no reward.
    const RewardConfig* BossTownReward(BossTownType type, int level) const;
    const OrderedMap<int, RewardConfig>& BossTownRewards(BossTownType type) const;
    int BossTownUnlockRegionLevel(BossTownType type) const;
    int BossTownInfiniteRewardMinLevel(BossTownType type) const;
    const RewardConfig& BossTownInfiniteReward(BossTownType type) const;
    int BossTownInfiniteRewardLevelStep(BossTownType type) const;
    double BossTownCostsToAddTime() const;
    double BossTownAdditionalTimeInSeconds() const;

    double ManagerUsesCosts(double level) const;
    int VIPPointsForPackages(const QString& packageID) const;
    float WorkerManagerBonusFactor() const;
    /// Hours.
    float WorkerManagerBonusDuration() const;

    /// None when the step has no reward.
    const RewardConfig* TutorialsReward(const QString& tutorialID) const;

    float MinTimeBetweenSaves() const;
    float MaxTimeBetweenSaves() const;
    const QStringList& TutorialIdsAfterWhichToSave() const;

    const std::vector<DailyRewardConfig>& DailyBonusSmallRevealedRewards() const;
    const std::vector<DailyRewardConfig>& DailyBonusSmallHiddenRewards() const;
    const std::vector<DailyRewardConfig>& DailyBonusMediumRevealedRewards() const;
    const std::vector<DailyRewardConfig>& DailyBonusMediumHiddenRewards() const;
    const std::vector<DailyRewardConfig>& DailyBonusLargeRewards() const;
    float DailyBonusCardLifePeriodInSeconds() const;
    float BuyDailyBonusRewardDiamondCosts() const;

    const QStringList& WheelNames() const;
    const QStringList& WheelSurnames() const;
    const Quillmere::WonderConfig& WonderConfig() const;

private:
    // Returns a reference, which cannot stand for a missing entry, so an unknown region or town
    // has to end in an exception.
    const TownConfig& at(const TownPlace& town) const;
    const ProducerConfig& at(const ProducerPlace& producer) const;

    Load _load;
    // Null until a load has succeeded. It is mutable because the queries are const and yet the
    // first one has to fill it.
    mutable std::unique_ptr<const Quillmere::Config> _config;
};

}
