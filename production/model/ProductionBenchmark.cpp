#include "app/testing/TestWorld.h"
#include "production/model/ProducerProductionHandler.h"
#include "production/model/ProducerTapHandler.h"
#include "rewards/offline/TownProductionHandler.h"

#include <benchmark/benchmark.h>

#include <chrono>

namespace Quillmere {
namespace {

void workAFrameWith12Producers(benchmark::State& state) {
    TestWorld world;
    std::vector<ProducerType>& layout = world.templates.towns.Templates["Town1"].LayoutTemplate.ProducerTypes;
    ProductType product = ProductType::BakeryProduct;
    for (ProducerType type = ProducerType::Woodcutter; layout.size() < 12; type = ProducerType(int(type) + 1)) {
        const ProductType next = ProductType(int(product) + 1);
        world.addProducer(type, {product}, next);
        layout.push_back(type);
        product = next;
    }
    for (auto& [type, producer] : world.townConfig().producers)
        producer.workerCost = "1";
    world.begin();
    world.buildAll(5, 20, 5);
    Container view(&world.services);
    view.instance(world.town());
    installOpenTown(view);
    view.prepare();
    world.frame(1. / 60);
    ProducerData& farm = world.producer(ProducerType::Farm);
    if (farm.TotalLabourPerSecond() == 0) state.SkipWithError("Nobody works.");
    for (auto _ : state) {
        if (state.range(0)) view.get<ProducerTapHandler>().HandleProducerTapped(farm);
        view.tick();
    }
}
BENCHMARK(workAFrameWith12Producers)->ArgName("tapped")->Arg(0)->Arg(1);

void putAsideTheEarningsOfAllTowns(benchmark::State& state) {
    TestWorld world;
    world.useShippedContent();
    world.begin();
    world.buildAll(5, 20, 5);
    world.frame(1);
    for (auto _ : state)
        world.get<TownProductionHandler>().Tick();
}
BENCHMARK(putAsideTheEarningsOfAllTowns);

void upgradeAProducer(benchmark::State& state) {
    TestWorld world;
    world.useShippedContent();
    world.begin();
    world.buildAll(5, 20, 5);
    TownData& town = *world.kingdom.Data().GetTownDatas().front();
    ProducerData& farm = *town.GetProducerOf(ProductType::Wheat);
    const auto& upgrades = world.get<ProducerUpgradeService>();
    for (auto _ : state) {
        if (farm.OutputLevel >= 100) farm.OutputLevel = 20;
        town.SetCurrency(SoftCurrency::Money, 1e15);
        if (!upgrades.UpgradeOutputLevelOfProducer(farm)) return state.SkipWithError("The upgrade is refused.");
    }
}
BENCHMARK(upgradeAProducer);

void buildTheWorldOfAFullKingdom(benchmark::State& state) {
    TestWorld saved;
    saved.useShippedContent();
    saved.begin();
    saved.buildAll(40, 80, 40);
    const LocalData document = saved.save();
    for (auto _ : state) {
        TestWorld world(document);
        world.templates = saved.templates;
        world.config = saved.config;
        world.configService.Config();
        world.kingdom.Data();
        auto& creation = world.get<KingdomCreationService>();
        const auto start = std::chrono::steady_clock::now();
        creation.CreateKingdom();
        state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
    }
}
BENCHMARK(buildTheWorldOfAFullKingdom)->UseManualTime();

}
}
