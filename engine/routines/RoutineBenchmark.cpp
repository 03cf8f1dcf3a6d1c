#include "engine/routines/Routine.h"
#include "engine/testing/ManualClock.h"

#include <benchmark/benchmark.h>

namespace Quillmere {
namespace {

Routine resumeForever() {
    for (;;)
        co_await nextFrame();
}

void resume1000Routines(benchmark::State& state) {
    FrameTime time;
    const ManualClock clock;
    Routines routines(time, clock);
    for (int i = 0; i < 1000; ++i)
        routines.start(resumeForever());
    for (auto _ : state) {
        ++time.number;
        routines.run(Wait::Stage::Frame);
    }
    state.SetItemsProcessed(state.iterations() * 1000);
}
BENCHMARK(resume1000Routines);

}
}
