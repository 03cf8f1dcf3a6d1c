#pragma once

#include "core/configuration/BonusConfig.h"
#include "core/configuration/EconomyConfig.h"
#include "core/configuration/KingdomConfig.h"
#include "core/configuration/ProgressConfig.h"
#include "core/configuration/ServiceConfig.h"
#include "core/configuration/Version.h"

namespace Quillmere {

/// The configuration document: every value that balances the game. Members that a document leaves out keep their
/// defaults.
struct Config {
    Version configVersion;
    KingdomConfig kingdom;
    AdsConfig ads;
    CurrencyConfig currency;
    PowerUpConfig powerUps;
    ProductionConfig production;
    EventConfig events;
    TapConfig taps;
    AchievementsConfig achievements;
    GlobalTownConfig globalTownConfig;
    VIPConfig vipConfig;
    BossTownConfigs bossTownConfigs;
    ManagerConfig managerConfig;
    TutorialsConfig tutorialsConfig;
    DailyBonusConfig dailyBonusConfig;
    BluePrintsConfig bluePrintsConfig;
    ProducerUpgradeConfigs producerUpgradeConfigs;
    BackendConfig backendConfig;
    WheelConfig wheelConfig;
    ChatConfig chatConfig;
    WorkerManagerConfig workerManagerConfig;
    SilentSaveConfig silentSaveConfig;
    WonderConfig wonderConfig;
    PremiumConfig premiumConfig;

    DESCRIBE(configVersion, kingdom, ads, currency, powerUps, production, events, taps, achievements, globalTownConfig,
             vipConfig, bossTownConfigs, managerConfig, tutorialsConfig, dailyBonusConfig, bluePrintsConfig,
             producerUpgradeConfigs, backendConfig, wheelConfig, chatConfig, workerManagerConfig, silentSaveConfig,
             wonderConfig, premiumConfig)
};

}
