#include "production/model/ProducerOutputCalculationService.h"

#include "app/testing/TestWorld.h"
#include "production/model/ProductionBonusService.h"
#include "production/model/ProductionFactors.h"
#include "progression/actionevents/ActionEventsHandler.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct FactorsOfATest : ActionEventBonuses, ProducerBoosts {
    bool IsEventActive() const override { return true; }
    ActionEventBonus current() const override { return event; }
    float ProducerBoost(const ProducerData&) const override { return boost; }

    ActionEventBonus event;
    float boost = 1;
};

struct ProducerOutputCalculationServiceTest : testing::Test {
    ProducerOutputCalculationServiceTest() {
        ProducerConfig& config = world.producerConfig(ProducerType::Farm);
        config.moneyOutput = "100 * x";
        config.gloryOutput = "10 * x";
        config.labourProduced = "x";
        config.resourceOutput = "x";
        config.resourceOutputPerWorker = "2 * x";
        world.services.without<ProducerBoosts>().without<ActionEventBonuses>().without<ActionEventsHandler>();
        world.services.instance(factors).as<ActionEventBonuses, ProducerBoosts>();
    }
    ProducerData& farm(int outputLevel, int workerLevel) {
        world.begin();
        ProducerData& farm = world.producer(ProducerType::Farm);
        farm.AddWorkersSpent(5);
        farm.WorkerLevel = workerLevel;
        farm.OutputLevel = outputLevel;
        return farm;
    }

    TestWorld world;
    FactorsOfATest factors;
};

TEST_F(ProducerOutputCalculationServiceTest, GivesEachRateItsFactors) {
    factors.boost = 1.5;
    ProducerData& farm = this->farm(3, 1);
    EXPECT_EQ(farm.TotalMoneyPerTick(), 300);
    EXPECT_EQ(farm.TotalGloryPerTick(), 45);
    EXPECT_EQ(farm.TotalLabourPerSecond(), 1);
    EXPECT_EQ(farm.TotalProductOutput(), 3 + 10);

    world.town().WorkerManagerData->BonusFactor = 2;
    world.get<ProductionBonusService>().GrantBonus();
    EXPECT_EQ(farm.TotalMoneyPerTick(), 600);
    EXPECT_EQ(farm.TotalGloryPerTick(), 90);
    EXPECT_EQ(farm.TotalLabourPerSecond(), 4);
    EXPECT_EQ(farm.TotalProductOutput(), 13);
}

TEST_F(ProducerOutputCalculationServiceTest, TapsLiftTheLevels) {
    world.config.taps.maxOutputLevelAddition = "2.9";
    factors.event = {.LevelBonus = 1, .WorkerBonus = 2, .BestProducerMoneyBonus = 7};
    ProducerData& farm = this->farm(3, 1);
    EXPECT_EQ(farm.TempMoneyPerTick(), 0);
    farm.TapFactor = 0.5;
    EXPECT_EQ(farm.ConstantMoneyPerTick(), 300);
    EXPECT_EQ(farm.TotalLabourPerSecond(), 1 + (36 + 2) * 0.5);
    const double secondsPerTick = farm.LabourNeededPerTick / farm.TotalLabourPerSecond();
    EXPECT_DOUBLE_EQ(farm.TempMoneyPerTick(), (300 + 7 * secondsPerTick) * 0.5);
    EXPECT_EQ(farm.TempProductOutput(), 1.5);
}

TEST_F(ProducerOutputCalculationServiceTest, TradeMakesUpForMissingSupplies) {
    ProducerData& farm = this->farm(3, 1);
    farm.SetProductionEfficiency(0.8f, 0);
    world.town().TradeBonusFromOtherTowns = 0.25;
    EXPECT_EQ(farm.TotalMoneyPerTick(), 300);
    EXPECT_NEAR(farm.TotalProductOutput(), 3 * 0.8 + 10, 1e-6);
}

TEST_F(ProducerOutputCalculationServiceTest, LeavesAPlotAsItIs) {
    ProducerData& farm = this->farm(0, 1);
    EXPECT_EQ(farm.TotalLabourPerSecond(), 0);
    EXPECT_EQ(world.get<ProducerOutputCalculationService>().CalculateConsistentProductOutputForProducer(farm), 0);
}

}
}
