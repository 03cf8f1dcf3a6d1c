#include "state/ConfigService.h"

#include "core/configuration/Config.h"
#include "state/kingdom/RegionData.h"

#include <cmath>

namespace Quillmere {
namespace {

/// The sum of the values of the levels above `fromLevel`, up to and including `toLevel`.
template<class ValueOf>
double sumOfLevels(double fromLevel, double toLevel, ValueOf valueOf) {
    double sum = 0;
    const double last = std::trunc(toLevel);
    for (double level = std::trunc(fromLevel) + 1; level <= last; ++level)
        sum += valueOf(level);
    return sum;
}

}

TownPlace::TownPlace(const TownData& town) : TownPlace(town.DataParent->RegionID, town.LocationID) {}
ProducerPlace::ProducerPlace(const ProducerData& producer)
    : ProducerPlace(TownPlace(*producer.DataParent), producer.ProducerTypeID) {}

ConfigService::ConfigService(Load load) : _load(std::move(load)) {}
ConfigService::~ConfigService() = default;

const Config& ConfigService::Config() const {
    if (!_config) _config = std::make_unique<Quillmere::Config>(_load());
    return *_config;
}

const TownConfig& ConfigService::at(const TownPlace& town) const {
    return Config().kingdom.regions.at(int(town.region)).towns.at(town.town);
}

const ProducerConfig& ConfigService::at(const ProducerPlace& producer) const {
    return at(producer.town).producers.at(producer.type);
}

double ConfigService::ProducerInputA(const ProducerPlace& producer, double level) const {
    return at(producer).inputA.Evaluate(level);
}
double ConfigService::ProducerInputB(const ProducerPlace& producer, double level) const {
    return at(producer).inputB.Evaluate(level);
}
double ConfigService::ProducerGloryOutput(const ProducerPlace& producer, double level) const {
    return at(producer).gloryOutput.Evaluate(level);
}
double ConfigService::ProducerMoneyOutput(const ProducerPlace& producer, double level) const {
    return at(producer).moneyOutput.Evaluate(level);
}
double ConfigService::ProducerMoneyCost(const ProducerPlace& producer, double level) const {
    return std::floor(at(producer).moneyCost.Evaluate(level));
}
double ConfigService::ProducerWorkerCost(const ProducerPlace& producer, double level) const {
    return std::floor(at(producer).workerCost.Evaluate(level));
}
double ConfigService::ProducerLabourNeeded(const ProducerPlace& producer, double level) const {
    return at(producer).labourNeeded.Evaluate(level);
}
double ConfigService::ProducerLabourProduced(const ProducerPlace& producer, double level) const {
    return at(producer).labourProduced.Evaluate(level);
}
double ConfigService::ProducerOutput(const ProducerPlace& producer, double level) const {
    return at(producer).resourceOutput.Evaluate(level);
}
double ConfigService::ProducerResourceOutputWorkerCount(const ProducerPlace& producer, double workers) const {
    return at(producer).resourceOutputPerWorker.Evaluate(workers);
}
const std::vector<int>& ConfigService::ProducerVisualUpgradeLevel(ProducerType producerType) const {
    return Config().producerUpgradeConfigs.producerUpgradeConfigs.at(producerType).visualUpgradeLevel;
}

double ConfigService::TownTemplateBuildCost(const TownPlace& town) const {
    return std::floor(at(town).building.buildCost);
}
double ConfigService::TownTemplateBuildTime(const TownPlace& town) const { return at(town).building.buildTime; }
double ConfigService::TownTemplateStartMoney(const TownPlace& town) const { return at(town).building.startMoney; }
double ConfigService::TownTemplateStartWorker(const TownPlace& town) const { return at(town).building.startWorker; }
double ConfigService::TownTemplateTownHallUnlockLevel(const TownPlace& town) const {
    return at(town).building.townHallUnlockLevel;
}
bool ConfigService::TownTemplateBuildOnStart(const TownPlace& town) const { return at(town).building.buildOnStart; }
bool ConfigService::TownTemplateBuildingLocked(const TownPlace& town) const {
    return at(town).building.buildingUnlocked;
}

double ConfigService::TownLayoutGloryToLevel(const TownPlace& town, double level) const {
    return std::floor(at(town).layout.gloryToLevel.Evaluate(level));
}
double ConfigService::TownLayoutWorkersGained(const TownPlace& town, double level) const {
    return at(town).layout.workersGained.Evaluate(level);
}
double ConfigService::TownLayoutMoneyGained(const TownPlace& town, double level) const {
    return at(town).layout.moneyGained.Evaluate(level);
}
double ConfigService::TownLayoutDiamondsGained(const TownPlace& town, double level) const {
    return at(town).layout.diamondsGained.Evaluate(level);
}
double ConfigService::TownLayoutDiamondsRequired(const TownPlace& town, double level) const {
    return std::floor(at(town).layout.diamondsRequiredForBonus.Evaluate(level));
}
double ConfigService::TownLayoutDiamondsRequired(const TownPlace& town, double fromLevel, double toLevel) const {
    return sumOfLevels(fromLevel, toLevel, [&](double level) { return TownLayoutDiamondsRequired(town, level); });
}
double ConfigService::TownLayoutMoneyGainedFromBonus(const TownPlace& town, double level) const {
    return at(town).layout.moneyGainedFromBonus.Evaluate(level);
}
double ConfigService::TownLayoutMoneyGainedFromBonus(const TownPlace& town, double fromLevel, double toLevel) const {
    return sumOfLevels(fromLevel, toLevel, [&](double level) { return TownLayoutMoneyGainedFromBonus(town, level); });
}
double ConfigService::TownLayoutWorkersGainedFromBonus(const TownPlace& town, double level) const {
    return at(town).layout.workersGainedFromBonus.Evaluate(level);
}
double ConfigService::TownLayoutWorkersGainedFromBonus(const TownPlace& town, double fromLevel, double toLevel) const {
    return sumOfLevels(fromLevel, toLevel, [&](double level) { return TownLayoutWorkersGainedFromBonus(town, level); });
}
double ConfigService::TownBuildingCurrencyForLevel() const {
    return Config().globalTownConfig.buildingCurrencyForLevel;
}
double ConfigService::TownLevelToTradingPower() const { return Config().globalTownConfig.levelToTradingPower; }

double ConfigService::GetTapIncreaseCurveValue(double value) const {
    return Config().taps.increaseCurve.Evaluate(value);
}
double ConfigService::GetTapDecreaseCurveValue(double value) const {
    return Config().taps.decreaseCurve.Evaluate(value);
}
double ConfigService::TapMaxOutputLevelAddition(double level) const {
    return Config().taps.maxOutputLevelAddition.Evaluate(level);
}
double ConfigService::TapMaxWorkerLevelAddition(double level) const {
    return Config().taps.maxWorkerLevelAddition.Evaluate(level);
}
double ConfigService::TapBaseIncrease() const { return Config().taps.baseIncrease; }
double ConfigService::TapBaseReduction() const { return Config().taps.baseReduction; }
double ConfigService::TapMaxReduction() const { return Config().taps.maxReduction; }
double ConfigService::TapCooldownReduction() const { return Config().taps.cooldownReduction; }
double ConfigService::TapSecondsAfterCooldownStart() const { return Config().taps.secondsAfterCooldownStart; }

double ConfigService::CurrencyDiamondsToWorker() const { return Config().currency.diamondsToWorker; }
double ConfigService::CurrencyDiamondsToBuildSecond() const { return Config().currency.diamondsToBuildSecond; }
double ConfigService::CurrencyDiamondsToTimeWarpSeconds() const { return Config().currency.diamondsToTimewarpSeconds; }
double ConfigService::CurrencyMaximumDiamondCost() const { return Config().currency.maximumDiamondCost; }
double ConfigService::CurrencyDiamondsToBuildingMaterial() const {
    return Config().currency.diamondsToBuildingMaterial;
}

double ConfigService::AdsSecondsBetweenAds() const { return Config().ads.secondsBetweenAds; }
bool ConfigService::AdsUseSecondsBetweenAds() const { return Config().ads.useSecondsBetweenAds; }
double ConfigService::AdsPoolSize() const { return Config().ads.poolSize; }
bool ConfigService::AdsUsePoolSize() const { return Config().ads.usePoolSize; }
bool ConfigService::AdsResetPoolOnStart() const { return Config().ads.resetPoolOnStart; }

double ConfigService::ProductionMinimalEfficiency() const { return Config().production.minimalEfficiency; }
double ConfigService::ProductionOfflineTimeProduction() const { return Config().production.offlineTimeProduction; }
double ConfigService::ProductionMinimumOfflineDuration() const { return Config().production.minimumOfflineDuration; }
double ConfigService::ProductionAdBonus() const { return Config().production.adBonus; }
double ConfigService::ProductionBonusUsePerDay() const { return Config().production.bonusUsePerDay; }
double ConfigService::ProductionBonusTime() const { return Config().production.bonusTime; }
double ConfigService::ProductionBonusValue() const { return Config().production.bonusValue; }
double ConfigService::ProductionDefaultValue() const { return Config().production.defaultValue; }
int ConfigService::ProductionDiamondCostsForAdBonus() const { return Config().production.diamondCostsForAdBonus; }
int ConfigService::ProductionDiamondCostsOfflineEarningsBoost() const {
    return Config().production.diamondCostsOfflineEarningsBoost;
}

double ConfigService::PowerUpTimeWarpTownDuration() const { return Config().powerUps.timeWarps.townTimewarpDuration; }
double ConfigService::PowerUpTimeWarpRegionDuration() const {
    return Config().powerUps.timeWarps.regionTimewarpDuration;
}
double ConfigService::EventfulDaysBonusTime() const { return Config().powerUps.eventfulDays.bonusTime; }
QVector2D ConfigService::EventfulDaysBonusValue() const { return Config().powerUps.eventfulDays.bonusValue; }
QVector2D ConfigService::EventfulDaysDefaultValue() const { return Config().powerUps.eventfulDays.defaultValue; }

QVector2D ConfigService::EventsFirstStart() const { return Config().events.firstStart; }
QVector2D ConfigService::EventsNextStart() const { return Config().events.nextStart; }
double ConfigService::EventsDiamondChance() const { return Config().events.diamondChance; }
double ConfigService::EventsDuration() const { return Config().events.duration; }
double ConfigService::EventsLevelBonus() const { return Config().events.levelBonus; }
double ConfigService::EventsWorkerBonus() const { return Config().events.workerBonus; }
double ConfigService::EventsIncomeFactor() const { return Config().events.incomeFactor; }
double ConfigService::EventsBonusDuration() const { return Config().events.bonusDuration; }
int ConfigService::EventsDiamondsCostsForAdditionalDuration() const {
    return Config().events.diamondCostsForAdditionalDuration;
}
const Expression& ConfigService::EventsDiamondChanceReductionExpression() const {
    return Config().events.diamondChanceReduction;
}
double ConfigService::EventDiamondChanceReduction(int numberOfDiamonds) const {
    return Config().events.diamondChanceReduction.Evaluate(numberOfDiamonds);
}

double ConfigService::BossTownTimer(BossTownType type) const {
    return Config().bossTownConfigs.bossTowns.at(type).timeTillResetInSecond;
}
const RewardConfig* ConfigService::BossTownReward(BossTownType type, int level) const {
    return BossTownRewards(type).find(level);
}
const OrderedMap<int, RewardConfig>& ConfigService::BossTownRewards(BossTownType type) const {
    return Config().bossTownConfigs.bossTowns.at(type).rewards;
}
int ConfigService::BossTownUnlockRegionLevel(BossTownType type) const {
    return Config().bossTownConfigs.bossTowns.at(type).levelToUnlockNextSetting;
}
int ConfigService::BossTownInfiniteRewardMinLevel(BossTownType type) const {
    return Config().bossTownConfigs.bossTowns.at(type).minLevelContiniousReward;
}
const RewardConfig& ConfigService::BossTownInfiniteReward(BossTownType type) const {
    return Config().bossTownConfigs.bossTowns.at(type).continiousReward;
}
int ConfigService::BossTownInfiniteRewardLevelStep(BossTownType type) const {
    return Config().bossTownConfigs.bossTowns.at(type).continiousRewardLevelStep;
}
double ConfigService::BossTownCostsToAddTime() const { return Config().bossTownConfigs.costsToAddTime; }
double ConfigService::BossTownAdditionalTimeInSeconds() const {
    return Config().bossTownConfigs.additionalTimeInSeconds;
}

double ConfigService::ManagerUsesCosts(double level) const {
    return Config().managerConfig.managerUseCosts.Evaluate(level);
}
int ConfigService::VIPPointsForPackages(const QString& packageID) const {
    return Config().vipConfig.vIPPointsForPackages.at(packageID);
}
float ConfigService::WorkerManagerBonusFactor() const { return Config().workerManagerConfig.bonusFactor; }
float ConfigService::WorkerManagerBonusDuration() const { return Config().workerManagerConfig.bonusDurationInHours; }

const RewardConfig* ConfigService::TutorialsReward(const QString& tutorialID) const {
    return Config().tutorialsConfig.tutorialRewards.find(tutorialID);
}

float ConfigService::MinTimeBetweenSaves() const { return Config().silentSaveConfig.minTimeBetweenSaves; }
float ConfigService::MaxTimeBetweenSaves() const { return Config().silentSaveConfig.maxTimeBetweenSaves; }
const QStringList& ConfigService::TutorialIdsAfterWhichToSave() const {
    return Config().silentSaveConfig.tutorialIdsAfterWhichToSave;
}

const std::vector<DailyRewardConfig>& ConfigService::DailyBonusSmallRevealedRewards() const {
    return Config().dailyBonusConfig.smallRevealedRewards;
}
const std::vector<DailyRewardConfig>& ConfigService::DailyBonusSmallHiddenRewards() const {
    return Config().dailyBonusConfig.smallHiddenRewards;
}
const std::vector<DailyRewardConfig>& ConfigService::DailyBonusMediumRevealedRewards() const {
    return Config().dailyBonusConfig.mediumRevealedRewards;
}
const std::vector<DailyRewardConfig>& ConfigService::DailyBonusMediumHiddenRewards() const {
    return Config().dailyBonusConfig.mediumHiddenRewards;
}
const std::vector<DailyRewardConfig>& ConfigService::DailyBonusLargeRewards() const {
    return Config().dailyBonusConfig.largeRewards;
}
float ConfigService::DailyBonusCardLifePeriodInSeconds() const {
    return Config().dailyBonusConfig.cardLifePeriodInSeconds;
}
float ConfigService::BuyDailyBonusRewardDiamondCosts() const {
    return Config().dailyBonusConfig.buyDailyBonusRewardDiamondCosts;
}

const QStringList& ConfigService::WheelNames() const { return Config().wheelConfig.names; }
const QStringList& ConfigService::WheelSurnames() const { return Config().wheelConfig.surnames; }
const WonderConfig& ConfigService::WonderConfig() const { return Config().wonderConfig; }

}
