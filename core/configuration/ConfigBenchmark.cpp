#include "core/configuration/Config.h"
#include "engine/data/GeneralForm.h"
#include "engine/storage/Folder.h"

#include <benchmark/benchmark.h>

namespace Quillmere {
namespace {

void readTheConfiguration(benchmark::State& state) {
    const QByteArray text = ShippedFolder().read("config.json");
    for (auto _ : state)
        benchmark::DoNotOptimize(fromJson<Config>(text));
    state.SetBytesProcessed(state.iterations() * text.size());
}
BENCHMARK(readTheConfiguration)->Unit(benchmark::kMillisecond);

}
}
