#include "engine/events/Event.h"

#include <benchmark/benchmark.h>

namespace Quillmere {
namespace {

struct Ear : Listener {
    void hear(int value) { sum += value; }
    int sum = 0;
};

void raiseAnEventWith100Listeners(benchmark::State& state) {
    std::vector<Ear> ears(100);
    Event<int> event;
    for (Ear& ear : ears)
        event.add(&ear, &Ear::hear);
    for (auto _ : state)
        event(1);
    benchmark::DoNotOptimize(ears);
    state.SetItemsProcessed(state.iterations() * 100);
}
BENCHMARK(raiseAnEventWith100Listeners);

}
}
