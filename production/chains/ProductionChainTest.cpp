#include "app/testing/TestWorld.h"
#include "production/chains/ProductionChainData.h"
#include "production/chains/ProductionChainPathService.h"
#include "production/model/ProducerService.h"
#include "production/model/ProducerUpgradeService.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

/// The farm delivers to the mill and to the sheep farm, which also wants the mill's flour.
struct ProductionChainTest : testing::Test {
    ProductionChainTest() {
        world.addProducer(ProducerType::SheepFarm, {ProductType::Wheat, ProductType::Flour}, ProductType::Whool);
        for (auto& [id, town] : world.templates.towns.Templates)
            town.LayoutTemplate.ProducerTypes.push_back(ProducerType::SheepFarm);
        world.producerConfig(ProducerType::Farm).resourceOutput = "50 * x";
        world.producerConfig(ProducerType::Farm).resourceOutputPerWorker = "0";
        world.producerConfig(ProducerType::Mill).inputA = "100 * x";
        world.producerConfig(ProducerType::SheepFarm).inputA = "100 * x";
        world.producerConfig(ProducerType::SheepFarm).inputB = "7 * x";
    }
    void begin() {
        world.begin();
        for (ProducerData* producer : {&farm(), &mill(), &sheepFarm()}) {
            producer->WorkerLevel = 1;
            producer->OutputLevel = 1;
        }
    }
    ProducerData& farm() { return world.producer(ProducerType::Farm); }
    ProducerData& mill() { return world.producer(ProducerType::Mill); }
    ProducerData& sheepFarm() { return world.producer(ProducerType::SheepFarm); }
    const ProductionPathData& path(ProductType input, ProductType output) {
        return *world.town().ProductionChain->GetPath({input, output});
    }

    TestWorld world;
};

TEST_F(ProductionChainTest, SharesTheOutputByRequest) {
    begin();
    EXPECT_EQ(path(ProductType::Wheat, ProductType::Flour).Efficiency(), 0.25f);
    EXPECT_EQ(path(ProductType::Wheat, ProductType::Whool).Efficiency(), 0.25f);
    EXPECT_EQ(mill().TotalProductionEfficiency(), 0.25f);
    farm().OutputLevel = 6;
    EXPECT_EQ(path(ProductType::Wheat, ProductType::Flour).Efficiency(), 1);

    const float flour = path(ProductType::Flour, ProductType::Whool).Efficiency();
    EXPECT_GT(flour, 0);
    EXPECT_EQ(sheepFarm().GetRequestAmountOf(ProductType::Flour), 7);
    EXPECT_EQ(sheepFarm().TotalProductionEfficiency(), (1 + flour) / 2);
}

TEST_F(ProductionChainTest, TapsFillWhatIsLeft) {
    begin();
    farm().SetProductOutput(200, 200);
    EXPECT_EQ(path(ProductType::Wheat, ProductType::Flour).Efficiency(), 0.5f);
    EXPECT_EQ(path(ProductType::Wheat, ProductType::Flour).TotalEfficiency(), 1);
}

TEST_F(ProductionChainTest, DeliversWithTheFirstWorker) {
    world.config.production.minimalEfficiency = 0.125f;
    begin();
    farm().WorkerLevel = 0;
    EXPECT_EQ(mill().TotalProductionEfficiency(), 0.125f);
    EXPECT_FALSE(path(ProductType::Wheat, ProductType::Flour).PathEnabled);
    farm().WorkerLevel = 1;
    EXPECT_EQ(mill().TotalProductionEfficiency(), 0.25f);
    EXPECT_TRUE(path(ProductType::Wheat, ProductType::Flour).PathEnabled);
}

TEST_F(ProductionChainTest, KnowsWhoWorksForWhom) {
    begin();
    const auto& paths = world.get<ProductionChainPathService>();
    ProducerData& bakery = world.producer(ProducerType::Bakery);
    EXPECT_THAT(paths.GetProducerPrecursorsInProductionChain(sheepFarm()), ElementsAre(&farm(), &mill()));
    EXPECT_THAT(paths.GetProducerSuccessorsInProductionChain(mill()), ElementsAre(&bakery, &sheepFarm()));
    EXPECT_THAT(paths.GetProducerPrecursorsInProductionChain(farm()), IsEmpty());
    EXPECT_THAT(paths.GetTownEndProducers(world.town()), ElementsAre(&bakery, &sheepFarm()));

    EXPECT_TRUE(sheepFarm().PrecursorProducersAreBuilt);
    world.get<ProducerService>().Reset(mill());
    EXPECT_FALSE(sheepFarm().PrecursorProducersAreBuilt);
    EXPECT_FALSE(bakery.PrecursorProducersAreBuilt);
    EXPECT_TRUE(mill().PrecursorProducersAreBuilt);

    paths.ShowProductionPathsOf(mill());
    EXPECT_TRUE(path(ProductType::Wheat, ProductType::Flour).IsPermanentlyVisible);
    EXPECT_FALSE(path(ProductType::Wheat, ProductType::Whool).IsPermanentlyVisible);
    paths.ResetPathVisibility(world.town());
    EXPECT_FALSE(path(ProductType::Wheat, ProductType::Flour).IsPermanentlyVisible);
}

TEST_F(ProductionChainTest, TellsOfEachPathThatIsAdded) {
    begin();
    ProductionChainData chain;
    int added = 0;
    const auto subscription =
        chain.subscribe(ProductionChainData::ObservableOptions::ProductPairPathAdded, [&] { ++added; });
    chain.AddPath({ProductType::Wheat, ProductType::Flour}, farm(), mill());
    EXPECT_EQ(added, 1);
    EXPECT_ANY_THROW(chain.AddPath({ProductType::Wheat, ProductType::Flour}, farm(), mill()));
    EXPECT_EQ(added, 1);
}

TEST_F(ProductionChainTest, RefusesTownsThatCannotWork) {
    const struct {
        std::vector<ProductType> farmNeeds;
        const char* message;
    } cases[] = {
        {{ProductType::Iron}, "There is no start producer for path with consumer Farm in town Town1"},
        {{ProductType::Flour}, "The producer Mill in town Town1 would supply itself"},
        {{ProductType::Wheat}, "The producer Farm in town Town1 would supply itself"},
    };
    for (const auto& [farmNeeds, message] : cases) {
        TestWorld world;
        world.addProducer(ProducerType::Farm, farmNeeds, ProductType::Wheat);
        try {
            world.begin();
            ADD_FAILURE() << message;
        } catch (const std::logic_error& error) {
            EXPECT_STREQ(error.what(), message);
        }
    }
}

}
}
