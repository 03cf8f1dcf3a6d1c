/*
 * Measures how long a full game takes to read from its serialized text and to write back to it.
 * Both benchmarks run every repository's LoadData in the order of SaveOrder, but only the reading
 * one counts that work in its time.
 */
#include "state/testing/FullKingdom.h"

#include <benchmark/benchmark.h>

namespace Quillmere {
namespace {

QString sent(const LocalData& document) { return GraphSerializerImplementation::SerializeObject(document); }

/// Reads the records of a whole game from the text that the backend sends.
void readFullKingdom(benchmark::State& state) {
    const QString text = sent(fullKingdom());
    state.counters["kilobytes"] = text.size() / 1000.;
    for (auto _ : state) {
        // Building and destroying the kingdom happens with the clock stopped, so each pass times
        // only parsing, Initialize and loading.
        state.PauseTiming();
        auto game = std::make_unique<TestKingdom>();
        state.ResumeTiming();
        game->saves.Initialize(std::move(*GraphSerializerImplementation::Deserialize<LocalData>(text)));
        for (SavedData* repository : game->container.get<SaveOrder>().repositories)
            repository->LoadData();
        state.PauseTiming();
        game.reset();
        state.ResumeTiming();
    }
}
BENCHMARK(readFullKingdom)->Unit(benchmark::kMillisecond);

void writeFullKingdom(benchmark::State& state) {
    TestKingdom game(fullKingdom());
    for (SavedData* repository : game.container.get<SaveOrder>().repositories)
        repository->LoadData();
    for (auto _ : state)
        benchmark::DoNotOptimize(sent(game.save()));
}
BENCHMARK(writeFullKingdom)->Unit(benchmark::kMillisecond);

}
}
