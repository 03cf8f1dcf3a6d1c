#include "app/testing/TestWorld.h"
#include "production/chains/TradeNetworkData.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(TradeNetwork, TownsHelpEachOther) {
    TestWorld world;
    world.addTown("Town3", {"Town1"});
    world.producerConfig(ProducerType::Farm).moneyOutput = "10";
    world.begin();
    TownData& town = world.town();
    ProducerData& farm = world.producer(ProducerType::Farm);
    farm.OutputLevel = 1;
    EXPECT_EQ(town.TradeBonusFromOtherTowns, 0);
    for (const char* partner : {"Town2", "Town3"}) {
        world.town(partner).Level = 4;
        EXPECT_EQ(farm.TotalMoneyPerTick(), 10) << "not built yet";
    }
    const TradeNetworkData& roads = *world.kingdom.Data().TradeNetwork;
    EXPECT_FALSE(roads.GetRoad("Town2", "Town1")->Enabled);
    for (const char* partner : {"Town2", "Town3"})
        world.town(partner).TownBuildData->Built = true;
    EXPECT_TRUE(roads.GetRoad("Town2", "Town1")->Enabled);
    world.town("Town3").Level = 6;
    EXPECT_EQ(town.TradeBonusFromOtherTowns, 0.5f);
    EXPECT_EQ(farm.TotalMoneyPerTick(), 15);

    world.town().Level = 10;
    EXPECT_EQ(world.town("Town2").TradeBonusFromOtherTowns, 0.5f);
    EXPECT_EQ(world.town("Town3").TradeBonusFromOtherTowns, 0) << "no road leads there";
    EXPECT_FALSE(roads.GetRoad("Town1", "Town3"));
}

TEST(TradeNetwork, LeadsToExistingTownsOnly) {
    TestWorld world;
    world.addTown("Town3", {"Atlantis"});
    EXPECT_THROW(world.begin(), std::logic_error);
}

}
}
