#include "rewards/granting/RewardService.h"
#include "app/testing/TestTownView.h"
#include "engine/testing/CapturedLog.h"
#include "rewards/displays/RewardTemplate.h"
#include "rewards/inventory/InventoryService.h"
#include "rewards/retrain/RetrainWorkers.h"
#include "state/features/UnlockedDataService.h"

#include <gtest/gtest.h>
#include <limits>

namespace Quillmere {

namespace {

struct RewardServiceTest : testing::Test, TestTownView {
    RewardServiceTest() { open(); }

    int amountOf(InventoryItemType item) { return get<InventoryService>().GetDataOf(item).Amount; }

    CapturedLog log;
};

TEST_F(RewardServiceTest, givesNothingOfARewardThatItCannotGiveWhole) {
    void (*const faults[])(RewardConfig&) = {
        [](RewardConfig& reward) { reward.rewards.set(RewardType::Unset, 5); },
        [](RewardConfig& reward) { reward.rewards.set(RewardType::TownTimeWarp, 1e10); },
        [](RewardConfig& reward) {
            reward.rewards.set(RewardType::PremiumTime, std::numeric_limits<double>::infinity());
        },
        [](RewardConfig& reward) { reward.packageRewards = {PaymentPackage(7)}; },
    };
    const double before = kingdom.Data().HardCurrencyStock;
    for (const auto spoil : faults) {
        RewardConfig reward;
        reward.rewards.set(RewardType::Diamonds, 10);
        spoil(reward);
        EXPECT_THROW(get<RewardService>().ClaimReward(reward), std::invalid_argument);
        EXPECT_EQ(kingdom.Data().HardCurrencyStock, before);
    }
}

TEST_F(RewardServiceTest, namesAKindThatItDoesNotKnow) {
    for (const auto& [type, name] : {std::pair(RewardType::Unset, "Unset"), std::pair(RewardType(77), "77")}) {
        try {
            get<RewardService>().ClaimReward(type, 1);
            ADD_FAILURE() << name;
        } catch (const std::invalid_argument& refusal) {
            EXPECT_EQ(refusal.what(), "Reward of type " + std::string(name) + " is not considered.");
        }
    }
}

TEST_F(RewardServiceTest, everyKindCanBeGivenAndShown) {
    for (const RewardType type : enumValues<RewardType>()) {
        if (type == RewardType::Unset) continue;
        EXPECT_NO_THROW(get<RewardService>().ClaimReward(type, 1)) << qPrintable(enumName(type));
        const RewardTemplate& look = RewardTemplate::Of(type);
        EXPECT_FALSE(ShippedFolder().read("icons/" + look.RewardImage + ".svg").isEmpty());
        for (const char* suffix : {"", ".name", ".names"}) {
            const QString key = look.LocalizationID + suffix;
            EXPECT_FALSE(localizer.Localize(key).contains(key)) << qPrintable(key);
        }
    }
}

TEST_F(RewardServiceTest, hoursOutsideABossTownAreOnlyLogged) {
    RewardConfig reward;
    reward.rewards.set(RewardType::AdditionalBossTownHours, 1.5);
    reward.rewards.set(RewardType::EventfulDays, 1.5);
    reward.profileImageRewards = {"profil-kreis-21"};
    double seconds = 0;
    const auto listening = get<RewardService>().OnBossTownTimeGranted.subscribe([&](double given) { seconds = given; });
    get<RewardService>().ClaimReward(reward);
    EXPECT_EQ(seconds, 5400);
    EXPECT_EQ(std::ranges::count(log.lines, "error: There is no current town. Can't add additional boss town days."),
              1);
    EXPECT_EQ(amountOf(InventoryItemType::EventfulDays), 2);
    EXPECT_TRUE(get<UnlockedDataService>().IsUnlocked("profil-kreis-21"));
}

TEST_F(RewardServiceTest, aRewardIsAddedToTheStockAndSavedSoon) {
    kingdom.Data().TownBuildCurrencyAmount = 5;
    run(10, 1);
    const int saves = backend.requests;
    RewardConfig reward;
    reward.rewards.set(RewardType::BuildingMaterial, 3);
    get<RewardService>().ClaimReward(reward);
    run(1);
    EXPECT_EQ(kingdom.Data().TownBuildCurrencyAmount, 8);
    EXPECT_GT(backend.requests, saves);
}

TEST_F(RewardServiceTest, itemsDoNotOverflow) {
    for (int i = 0; i < 2; ++i)
        get<RewardService>().ClaimReward(RewardType::TownTimeWarp, 2e9);
    EXPECT_EQ(amountOf(InventoryItemType::TownTimeWarp), std::numeric_limits<int>::max());
}

TEST_F(RewardServiceTest, anItemThatComesWhileRetrainingIsOfferedForDiamondsIsKept) {
    producer(ProducerType::Farm).WorkersSpent = 3;
    get<RetrainWorkers>().Use(&town());
    run(0.3);
    get<RewardService>().ClaimReward(RewardType::RetrainWorkers, 1);
    auto* popup = findBelow<RetrieveAllWorkersOfTownPopupViewModel>(&stage.root());
    ASSERT_TRUE(popup);
    EXPECT_GT(popup->diamondCosts(), 0);
    popup->submit();
    EXPECT_EQ(amountOf(InventoryItemType::RetrainWorkers), 1);
}

}

}
