#include "engine/random/Random.h"
#include "engine/scene/Stage.h"
#include "engine/time/Clock.h"

#include <QAnimationDriver>
#include <QCoreApplication>
#include <benchmark/benchmark.h>

namespace Quillmere {
namespace {

/// The fully grown first town, without a window.
struct Town {
    Town() {
        container.instance(stage);
        container.instance(frames.tweens());
        container.value(Random(1));
        stage.make("TownPicture.qml", container, {.properties = grown});
    }

    const QVariantMap grown{{"layout", "GrasSettingTownLayout0"}, {"level", 30}, {"visualsLevel", 3}};
    SystemClock clock;
    Frames frames{clock};
    Container container;
    Stage stage{frames};
};

/// An animation driver that advances Qt's animations by one frame at each call.
struct FrameByFrame : QAnimationDriver {
    qint64 elapsed() const override { return milliseconds; }
    void step() {
        milliseconds += 16;
        advanceAnimation();
    }
    qint64 milliseconds = 0;
};

void openTown(benchmark::State& state) {
    for (auto _ : state)
        Town town;
}
BENCHMARK(openTown)->Unit(benchmark::kMillisecond);

/// Measures the main thread's work for a frame, without drawing.
void frameOfOpenTown(benchmark::State& state) {
    FrameByFrame animations;
    animations.install();
    Town town;
    QCoreApplication::processEvents(); // Qt begins its animations there
    for (auto _ : state) {
        town.frames.run(0.016);
        animations.step();
    }
}
BENCHMARK(frameOfOpenTown)->Unit(benchmark::kMicrosecond);

}
}
