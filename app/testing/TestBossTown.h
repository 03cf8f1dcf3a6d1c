#pragma once

#include "app/testing/TestTownView.h"
#include "events/bosstowns/BossTownService.h"

namespace Quillmere {

/// A kingdom whose second town is the dragon's boss town. It can start from a save document at a given time.
struct TestBossTown : TestTownView {
    explicit TestBossTown(const LocalData& document = {}, double now = 0,
                          const OrderedMap<int, RewardConfig>& moreRewards = {})
        : TestTownView(QLocale::English, document) {
        clock.now = now;
        time.Tick();
        templates.towns.Templates["Town2"].BossTownType = BossTownType::GrasSettingBoss;
        templates.bossTowns = WorldTemplates::read().bossTowns;
        BossTownConfig& boss = config.bossTownConfigs.bossTowns[BossTownType::GrasSettingBoss];
        boss.rewards[5].rewards[RewardType::Diamonds] = 20;
        boss.rewards[10].rewards[RewardType::BuildingMaterial] = 3;
        for (const auto& [level, reward] : moreRewards)
            boss.rewards[level] = reward;
        boss.levelToUnlockNextSetting = 8;
        boss.minLevelContiniousReward = 12;
        boss.continiousRewardLevelStep = 2;
        boss.continiousReward.rewards[RewardType::Diamonds] = 1;
        open("Town2");
        run(0.1);
    }

    BossTownData& record() { return bossTowns.Data().GetBossTownData(BossTownType::GrasSettingBoss); }
    BossTownService& service() { return get<BossTownService>(); }
    TownData& lair() { return town("Town2"); }
    ProducerData& farm() { return *lair().GetProducerDataOfLocation(ProducerType::Farm); }
    double secondsLeft() { return totalSeconds(record().TimeOfReset.get() - time.Now()); }
    double diamonds() { return kingdom.Data().HardCurrencyStock; }
};

}
