/*
 * Tests how the two managers plan and apply their purchases. The parameterized tests build a chain
 * of three producers at given levels, compare the plan with expected words and costs, check that
 * planning left the town unchanged, and then apply the plan and check what was spent. Further
 * tests cover plans that have become too expensive, the result of sharing out again after
 * retraining, and formulas with extreme values.
 */
#include "app/testing/TestWorld.h"
#include "production/workers/DistributeWorkersService.h"
#include "production/workers/MaximizeEfficiencyService.h"
#include "rewards/retrain/RetrainWorkers.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct Levels {
    int output;
    int worker;
};

/// The bakery needs the mill, and the mill the farm.
struct Chain {
    // The order is bakery, farm, mill and not that of the chain: {10, 1}, {2, 1}, {3, 1} gives the
    // farm output level 2 and the mill 3.
    Levels bakery, farm, mill;
    double stock;
    std::string plan;
    double costs;
};

struct ManagerPlansTest : testing::TestWithParam<Chain>, TestWorld {
    ManagerPlansTest() {
        // Makes the expected costs easy to check by hand: a worker level costs one more than the
        // level before it, so three levels from 0 cost 1 + 2 + 3 = 6. The formulas are changed
        // before begin.
        for (auto& [type, producer] : townConfig().producers)
            producer.workerCost = "x + 1";
        begin();
    }
    void raise(ProducerType type, Levels levels) {
        // Enough of both currencies to pay for whatever levels a case asks for. raiseAll replaces
        // these amounts afterwards.
        town().SetCurrency(SoftCurrency::Money, 1e9);
        town().SetCurrency(SoftCurrency::Worker, 1e9);
        get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(producer(type), levels.output);
        get<ProducerUpgradeService>().MultipleWorkerUpgradesForProducer(producer(type), levels.worker);
    }
    void raiseAll(const Chain& chain) {
        raise(ProducerType::Bakery, chain.bakery);
        raise(ProducerType::Farm, chain.farm);
        raise(ProducerType::Mill, chain.mill);
        // Must come after the raises, since each of them overwrites both currencies.
        town().SetCurrency(SoftCurrency::Money, chain.stock);
        town().SetCurrency(SoftCurrency::Worker, chain.stock);
    }
    std::string levels() {
        std::string levels;
        for (const ProducerData* producer : town().GetProducerDatas())
            levels += std::to_string(producer->OutputLevel) + "/" + std::to_string(producer->WorkerLevel) + " ";
        return levels;
    }
    // Keeps the order of the purchases, so the tests check the order of a plan as well as its
    // contents.
    static std::string inWords(const ManagerPlan& plan) {
        std::string words;
        for (const auto& [producer, levels, price] : plan.purchases)
            words += enumName(producer->ProducerTypeID).toStdString() + " " + std::to_string(levels) + " ";
        return words;
    }
};

// The figures come from a separate calculation by the rules.

struct WorkerDistributionTest : ManagerPlansTest {};

TEST_P(WorkerDistributionTest, staffsEverybodyThenWhoHoldsOthersUpThenTheBest) {
    raiseAll(GetParam());
    const std::string before = levels();
    const auto& manager = get<DistributeWorkersService>();
    const ManagerPlan plan = manager.SimulateWorkerDistribution(town());
    EXPECT_EQ(inWords(plan), GetParam().plan);
    EXPECT_EQ(plan.costs, GetParam().costs);
    EXPECT_EQ(levels(), before);

    // An empty plan costs nothing, and applying it must report that nothing was bought.
    EXPECT_EQ(manager.ApplySimulationResult(plan), plan.costs > 0);
    EXPECT_EQ(town().GetCurrency(SoftCurrency::Worker), GetParam().stock - plan.costs);
    // A purchase holds the number of levels to add, not the level to reach. A bakery at 1 that
    // gets 12 ends at 13, so the level is at least the number bought.
    for (const auto& [producer, levels, price] : plan.purchases)
        EXPECT_GE(producer->WorkerLevel, levels);
}

// Producers with output level 0 get no workers, even with 100 in stock. With 2 workers, bakery and
// farm get one level each. With 100, bakery 3 costs 6, farm 13 costs 91 and mill 2 costs 3, which
// uses up all 100.
INSTANTIATE_TEST_SUITE_P(, WorkerDistributionTest,
                         testing::Values(Chain{{0, 0}, {0, 0}, {0, 0}, 100, "", 0},
                                         Chain{{3, 0}, {4, 0}, {2, 0}, 0, "", 0},
                                         Chain{{3, 0}, {4, 0}, {2, 0}, 2, "Bakery 1 Farm 1 ", 2},
                                         Chain{{3, 0}, {4, 0}, {2, 0}, 100, "Bakery 3 Farm 13 Mill 2 ", 100},
                                         Chain{{0, 0}, {4, 2}, {8, 0}, 30, "Farm 2 Mill 6 ", 28},
                                         Chain{{10, 1}, {4, 1}, {8, 2}, 4, "Bakery 1 Farm 1 ", 4},
                                         Chain{{10, 1}, {4, 1}, {8, 2}, 100, "Bakery 12 Farm 2 Mill 1 ", 98}));

// A fixture of its own keeps these cases apart from those of the other manager, whose expected
// plans differ.
struct TownMaximizationTest : ManagerPlansTest {};

TEST_P(TownMaximizationTest, raisesTheLastOfAChainAsFarAsItsSuppliersFollow) {
    raiseAll(GetParam());
    const std::string before = levels();
    const auto& manager = get<MaximizeEfficiencyService>();
    const ManagerPlan plan = manager.MaximizeTownEfficiency(town());
    EXPECT_EQ(inWords(plan), GetParam().plan);
    EXPECT_EQ(plan.costs, GetParam().costs);
    EXPECT_EQ(levels(), before);

    EXPECT_EQ(manager.ApplySimulationResults(plan), plan.costs > 0);
    EXPECT_EQ(town().GetCurrency(SoftCurrency::Money), GetParam().stock - plan.costs);
    for (const auto& [producer, levels, price] : plan.purchases)
        EXPECT_GE(producer->OutputLevel, levels);
}

// From nothing, 29 buys no level at all, while 90 pays for one level of each producer. Money may
// be left over: the fourth case spends 960 of 1000.
INSTANTIATE_TEST_SUITE_P(, TownMaximizationTest,
                         testing::Values(Chain{{0, 0}, {0, 0}, {0, 0}, 29, "", 0},
                                         Chain{{0, 0}, {0, 0}, {0, 0}, 90, "Farm 1 Mill 1 Bakery 1 ", 90},
                                         Chain{{0, 0}, {4, 3}, {0, 0}, 5000, "Mill 14 Bakery 14 Farm 4 ", 4488},
                                         Chain{{5, 1}, {5, 1}, {5, 1}, 1000, "Bakery 4 Mill 3 Farm 2 ", 960},
                                         Chain{{10, 1}, {2, 1}, {3, 1}, 89, "Farm 1 Mill 1 ", 86},
                                         Chain{{10, 1}, {2, 1}, {3, 1}, 5000, "Farm 11 Mill 11 Bakery 4 ", 4774}));

TEST_F(ManagerPlansTest, whatCanNoLongerBePaidIsLeftOut) {
    raiseAll({{5, 1}, {5, 1}, {5, 1}, 1000, "", 0});
    const ManagerPlan upgrades = get<MaximizeEfficiencyService>().MaximizeTownEfficiency(town());
    // The plan was Bakery 4, Mill 3, Farm 2, and the money now covers only the farm. The two
    // purchases before it fail without stopping the loop, so the farm alone rises from 5 to 7.
    town().SetCurrency(SoftCurrency::Money, upgrades.purchases.back().price);
    EXPECT_TRUE(get<MaximizeEfficiencyService>().ApplySimulationResults(upgrades));
    EXPECT_EQ(levels(), "5/1 7/1 5/1 ");
    // The first application spent the money, so the same plan now buys nothing.
    EXPECT_FALSE(get<MaximizeEfficiencyService>().ApplySimulationResults(upgrades));

    const ManagerPlan workers = get<DistributeWorkersService>().SimulateWorkerDistribution(town());
    town().SetCurrency(SoftCurrency::Worker, 0);
    EXPECT_FALSE(get<DistributeWorkersService>().ApplySimulationResult(workers));
}

/// The first town of the real game, whose workers were hired one by one.
TEST(ManagerPlansOfTheGame, sharingOutAfterRetrainingEarnsNearlyAsMuchAsBefore) {
    for (const int outputLevel : {25, 60}) {
        TestWorld world;
        world.useShippedContent();
        world.begin();
        world.buildAll(20, outputLevel, 0);
        TownData& town = world.town("GrasSettingTown1");
        // Plans and applies in one step, always with the workers that the town holds at that
        // moment.
        const auto shareOut = [&] {
            const auto& manager = world.get<DistributeWorkersService>();
            manager.ApplySimulationResult(manager.SimulateWorkerDistribution(town));
        };
        town.SetCurrency(SoftCurrency::Worker, 0);
        for (int month = 0; month < 20; ++month) {
            // Adds to what the last round left over. At output level 25 each round brings 200
            // workers, or 4000 in all.
            town.SetCurrency(SoftCurrency::Worker, town.GetCurrency(SoftCurrency::Worker) + 8 * outputLevel);
            shareOut();
        }
        const double before = town.MoneyProductionPerSecond;
        world.get<RetrainWorkers>().Retrain(town);
        // With production at zero, the earnings measured next come from the second sharing alone.
        EXPECT_EQ(town.MoneyProductionPerSecond, 0);
        shareOut();
        // One large sharing need not match twenty small ones exactly, so a loss of up to a fifth
        // is accepted. The output level is printed on failure.
        EXPECT_GT(town.MoneyProductionPerSecond, 0.8 * before) << outputLevel;
    }
}

/// Planning must end with any result of the formulas.
TEST(ManagerPlansSafety, survivesEveryConfiguration) {
    // The formulas give zero, negative, constant, huge and tiny results, and "x - 5" changes its
    // sign as levels rise. Prices of 0 or below never use up the money, so a loop that ends only
    // when the money runs out would hang here.
    for (const char* formula : {"0", "-1", "1", "x - 5", "1e300", "0.5 * x", "1e-300 * x"})
        for (const char* price : {"1", "0", "-x", "x - 2", "1.5"}) {
            TestWorld world;
            for (auto& [type, producer] : world.townConfig().producers) {
                producer.inputA = producer.resourceOutput = producer.resourceOutputPerWorker = formula;
                producer.moneyCost = producer.workerCost = price;
            }
            world.begin();
            world.town().SetCurrency(SoftCurrency::Money, 1e15);
            world.town().SetCurrency(SoftCurrency::Worker, 1e15);
            const auto& builder = world.get<MaximizeEfficiencyService>();
            builder.ApplySimulationResults(builder.MaximizeTownEfficiency(world.town()));
            // Runs on the town as the builder left it. The comparison also fails if the costs are
            // not a number.
            EXPECT_GE(world.get<DistributeWorkersService>().SimulateWorkerDistribution(world.town()).costs, 0);
        }
}

}
}
