/*
 * Measures `Evaluate` over the whole levels 1 to 200 in turn, on one object, so the formula is
 * parsed in the first pass only.
 */
#include "core/configuration/Expression.h"

#include <benchmark/benchmark.h>

namespace Quillmere {
namespace {

void evaluateAFormula(benchmark::State& state) {
    const Expression moneyOutput("24.2*x*1.06^x");
    double level = 0, sum = 0;
    for (auto _ : state) {
        level = level < 200 ? level + 1 : 1;
        sum += moneyOutput.Evaluate(level);
    }
    benchmark::DoNotOptimize(sum);
}
BENCHMARK(evaluateAFormula);

}
}
