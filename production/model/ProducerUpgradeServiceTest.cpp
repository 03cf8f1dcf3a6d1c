#include "production/model/ProducerUpgradeService.h"

#include "app/testing/TestWorld.h"
#include "core/messages/MessageKeys.h"
#include "production/model/ProducerLevelService.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct ProducerUpgradeServiceTest : testing::Test {
    ProducerData& begin(double money) {
        world.begin();
        world.town().SetCurrency(SoftCurrency::Money, money);
        return world.producer(ProducerType::Farm);
    }
    double money() { return world.town().GetCurrency(SoftCurrency::Money); }

    TestWorld world;
};

TEST_F(ProducerUpgradeServiceTest, SellsSeveralLevelsOrNone) {
    world.producerConfig(ProducerType::Farm).moneyCost = "x^2*2 + 30.9";
    ProducerData& farm = begin(99);
    const auto& upgrades = world.get<ProducerUpgradeService>();
    EXPECT_FALSE(upgrades.MultipleOutputUpgradesForProducer(farm, 3));
    EXPECT_EQ(money(), 99);
    world.town().SetCurrency(SoftCurrency::Money, 100);
    EXPECT_TRUE(upgrades.MultipleOutputUpgradesForProducer(farm, 3));
    EXPECT_EQ(money(), 0);
    EXPECT_EQ(farm.OutputLevel, 3);
    EXPECT_EQ(farm.MoneySpent, 100);
    EXPECT_EQ(farm.CurrentProducerCosts, 48);
    EXPECT_FALSE(upgrades.MultipleOutputUpgradesForProducer(farm, -1));
}

TEST_F(ProducerUpgradeServiceTest, WorkersAreSpentLikeMoney) {
    world.producerConfig(ProducerType::Farm).workerCost = "x+1";
    ProducerData& farm = begin(0);
    world.town().SetCurrency(SoftCurrency::Worker, 4);
    const auto& upgrades = world.get<ProducerUpgradeService>();
    EXPECT_TRUE(upgrades.MultipleWorkerUpgradesForProducer(farm, 2));
    EXPECT_FALSE(upgrades.UpgradeWorkerLevelOfProducer(farm));
    EXPECT_EQ(farm.WorkerLevel, 2);
    EXPECT_EQ(farm.WorkersSpent, 3);
    EXPECT_EQ(world.town().GetCurrency(SoftCurrency::Worker), 1);
}

TEST_F(ProducerUpgradeServiceTest, TellsWhenTheNextLevelBecomesAffordable) {
    ProducerData& farm = begin(0);
    int changes = 0;
    const auto subscription = world.messages.subscribe(ProducerEvents::ProducerOutputLevelUpgradePossibleChange,
                                                       [&](ProducerData& producer) { changes += &producer == &farm; });
    for (int money : {10, 29, 30, 40, 29}) {
        world.town().SetCurrency(SoftCurrency::Money, money);
        EXPECT_EQ(farm.OutputLevelUpgradePossible, money >= 30) << money;
    }
    EXPECT_EQ(changes, 2);
}

TEST_F(ProducerUpgradeServiceTest, NothingWithoutAPriceIsSold) {
    for (const char* price : {"0", "0.5", "-10", "5 - 10*x"}) {
        SCOPED_TRACE(price);
        TestWorld world;
        world.producerConfig(ProducerType::Farm).moneyCost = price;
        world.producerConfig(ProducerType::Farm).workerCost = price;
        world.begin();
        ProducerData& farm = world.producer(ProducerType::Farm);
        EXPECT_FALSE(world.get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(farm, 2));
        EXPECT_FALSE(world.get<ProducerUpgradeService>().MultipleWorkerUpgradesForProducer(farm, 2));
        EXPECT_EQ(world.town().GetCurrency(SoftCurrency::Money), 50);
    }
}

TEST_F(ProducerUpgradeServiceTest, LevelsWhosePricesAreNoLongerExactComeBack) {
    world.producerConfig(ProducerType::Farm).moneyCost = "10 * 1.6^x";
    ProducerData& farm = begin(1e60);
    for (int level = 1; level <= 200; ++level) {
        ASSERT_TRUE(world.get<ProducerUpgradeService>().UpgradeOutputLevelOfProducer(farm));
        world.get<ProducerLevelService>().InitProducerLevels(farm);
        ASSERT_EQ(farm.OutputLevel, level);
    }
}

TEST_F(ProducerUpgradeServiceTest, LevelsAreBoughtBackAtTodaysPrices) {
    const struct {
        const char* price;
        double spent;
        int level;
        double refund;
    } cases[] = {
        {"x^2*2 + 30", 148, 4, 0}, {"x^2*2 + 30", 149, 4, 1}, {"x^2*2 + 30", 10, 1, 10},
        {"0", 500, 1, 500},        {"-1", 500, 1, 500},       {"1", 1e300, 10'000, 1e300},
    };
    for (const auto& [price, spent, level, refund] : cases) {
        SCOPED_TRACE(std::string(price) + " for " + std::to_string(spent));
        TestWorld world;
        world.producerConfig(ProducerType::Farm).moneyCost = price;
        world.begin();
        ProducerData& farm = world.producer(ProducerType::Farm);
        TownData& town = world.town();
        town.SetCurrency(SoftCurrency::Money, 0);
        town.TotalSpentCurrencies[SoftCurrency::Money] = spent;
        farm.AddMoneySpent(spent);
        world.get<ProducerLevelService>().InitProducerLevels(farm);
        EXPECT_EQ(farm.OutputLevel, level);
        EXPECT_EQ(town.GetCurrency(SoftCurrency::Money), refund);
        EXPECT_EQ(town.TotalSpentCurrencies[SoftCurrency::Money], spent - refund);
        EXPECT_EQ(farm.MoneySpent, spent - refund);
        EXPECT_EQ(town.TotalEarnedCurrencies[SoftCurrency::Money], 0);
    }
}

}
}
