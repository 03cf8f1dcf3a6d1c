#include "app/testing/TestWorld.h"
#include "production/workers/DistributeWorkersService.h"
#include "production/workers/MaximizeEfficiencyService.h"

#include <benchmark/benchmark.h>

namespace Quillmere {
namespace {

/// Measures a manager's planning in the town of a rich player where it takes longest.
template<class Plan>
void planATown(benchmark::State& state, Plan plan) {
    TestWorld world;
    world.useShippedContent();
    world.begin();
    world.buildAll(5, 20, 5);
    for (TownData* town : world.kingdom.Data().GetTownDatas()) {
        town->SetCurrency(SoftCurrency::Money, 1e15);
        town->SetCurrency(SoftCurrency::Worker, 1e5);
    }
    for (auto _ : state)
        for (const TownData* town : world.kingdom.Data().GetTownDatas())
            benchmark::DoNotOptimize(plan(world, *town).costs);
}

void planTheWorkersOfAllTowns(benchmark::State& state) {
    planATown(state, [](TestWorld& world, const TownData& town) {
        return world.get<DistributeWorkersService>().SimulateWorkerDistribution(town);
    });
}
BENCHMARK(planTheWorkersOfAllTowns)->Unit(benchmark::kMillisecond);

void planTheBuildingsOfAllTowns(benchmark::State& state) {
    planATown(state, [](TestWorld& world, const TownData& town) {
        return world.get<MaximizeEfficiencyService>().MaximizeTownEfficiency(town);
    });
}
BENCHMARK(planTheBuildingsOfAllTowns)->Unit(benchmark::kMillisecond);

}
}
