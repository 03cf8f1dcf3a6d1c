#include "rewards/offline/TownProductionHandler.h"

#include "app/testing/TestWorld.h"
#include "production/model/TownService.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct TownProductionHandlerTest : testing::Test {
    TownProductionHandlerTest() {
        for (const char* town : {"Town1", "Town2"}) {
            ProducerConfig& farm = world.townConfig(town).producers[ProducerType::Farm];
            farm.moneyOutput = "100";
            farm.gloryOutput = "20";
            farm.labourProduced = "5";
            farm.labourNeeded = "10";
            world.townConfig(town).building.buildOnStart = true;
        }
        world.addTown("Town3", {});
        world.begin();
        for (const char* town : {"Town1", "Town2", "Town3"})
            world.town(town).GetProducerDataOfLocation(ProducerType::Farm)->OutputLevel = 1;
        world.kingdom.Data().LoadedScenesData->CurrentTown = &world.town("Town2");
        world.frame(0);
    }
    const OfflineTimeData& earnings(const char* town = "Town1") { return *world.town(town).OfflineTimeEarnings; }

    TestWorld world;
};

TEST_F(TownProductionHandlerTest, PutsAsideWhatClosedTownsEarn) {
    EXPECT_EQ(world.town().MoneyProductionPerSecond, 50);
    world.producer(ProducerType::Farm).TapFactor = 1;
    EXPECT_EQ(world.town().MoneyProductionPerSecond, 50);
    for (int i = 0; i < 4; ++i)
        world.frame(0.4);
    EXPECT_FLOAT_EQ(earnings().Seconds, 1.2);
    EXPECT_FLOAT_EQ(earnings().Money, 60);
    EXPECT_FLOAT_EQ(earnings().Glory, 12);
    world.frame(2.5);
    EXPECT_FLOAT_EQ(earnings().Seconds, 4.1);
    EXPECT_EQ(earnings("Town2").Seconds, 0);
    EXPECT_EQ(earnings("Town3").Seconds, 0);
}

TEST_F(TownProductionHandlerTest, FollowsThePlayer) {
    world.kingdom.Data().LoadedScenesData->CurrentTown = nullptr;
    world.frame(1);
    EXPECT_GT(earnings("Town1").Money, 0);
    EXPECT_GT(earnings("Town2").Money, 0);
}

TEST_F(TownProductionHandlerTest, EarnsNothingFromImpossibleFigures) {
    for (double labour : {0., -1., std::nan(""), std::numeric_limits<double>::infinity()}) {
        world.producer(ProducerType::Farm).LabourNeededPerTick = labour;
        EXPECT_EQ(world.town().MoneyProductionPerSecond, 0);
    }
}

TEST_F(TownProductionHandlerTest, TownsCanBeginAnew) {
    TownData& town = world.town();
    world.frame(1);
    town.Level = 7;
    town.TownHallUnlocked = true;
    town.SetDistributeWorkersUnlocked(true);
    town.SetCurrency(SoftCurrency::Glory, 5);
    town.TotalEarnedCurrencies[SoftCurrency::Money] = 5;
    town.ObjectSelectionData->SelectedObjectSelectableID = "TownHall";
    world.get<TownService>().Reset(town);
    EXPECT_EQ(town.Level, 0);
    EXPECT_FALSE(town.TownHallUnlocked);
    EXPECT_FALSE(town.DistributeWorkersUnlocked());
    EXPECT_EQ(town.Currencies, (TownData::CurrencyAmounts{
                                   {SoftCurrency::Glory, 0}, {SoftCurrency::Money, 50}, {SoftCurrency::Worker, 0}}));
    EXPECT_EQ(town.TotalEarnedCurrencies.at(SoftCurrency::Money), 0);
    EXPECT_TRUE(earnings().IsEmpty());
    EXPECT_EQ(town.ObjectSelectionData->SelectedObjectSelectableID, "");
    EXPECT_TRUE(town.TownBuildData->Built);
}

}
}
