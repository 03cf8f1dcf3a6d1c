/*
 * Times the parsing of config.json, the check of the result against the world, and the reading of
 * the world, which alone includes file access because it alone reads inside the timed loop.
 */
#include "core/templates/ConfigCheck.h"
#include "engine/data/GeneralForm.h"
#include "engine/storage/Folder.h"

#include <benchmark/benchmark.h>

namespace Quillmere {
namespace {

void readTheConfiguration(benchmark::State& state) {
    const QByteArray text = ShippedFolder().read("config.json");
    for (auto _ : state)
        benchmark::DoNotOptimize(fromJson<Config>(text));
    // The iterations times the size of the text let the report show a throughput beside the time.
    state.SetBytesProcessed(state.iterations() * text.size());
}
BENCHMARK(readTheConfiguration)->Unit(benchmark::kMillisecond);

void checkTheConfiguration(benchmark::State& state) {
    const auto config = fromJson<Config>(ShippedFolder().read("config.json"));
    const WorldTemplates world = WorldTemplates::read();
    for (auto _ : state)
        checkConfig(config, world);
}
BENCHMARK(checkTheConfiguration)->Unit(benchmark::kMillisecond);

void readTheWorld(benchmark::State& state) {
    for (auto _ : state)
        benchmark::DoNotOptimize(WorldTemplates::read());
}
BENCHMARK(readTheWorld)->Unit(benchmark::kMillisecond);

}
}
