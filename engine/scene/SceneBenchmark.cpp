#include "engine/scene/Stage.h"
#include "engine/testing/ManualClock.h"

#include <benchmark/benchmark.h>

namespace Quillmere {
namespace {

struct Town {};

class Idler : public Component {
    Q_OBJECT
public:
    void Construct(Town&) {}

protected:
    INJECT(Idler)
};

struct Theatre {
    Theatre() {
        qmlRegisterType<Idler>("Benchmark", 1, 0, "Idler");
        container.instance(stage);
        container.value(Town());
        QByteArray qml = "import QtQuick\nimport Benchmark\nItem {";
        for (int i = 0; i < 20; ++i)
            qml += "Item { Idler {} }\n";
        look.setData(qml + "}", QUrl());
    }

    ManualClock clock;
    Frames frames{clock};
    Container container;
    Stage stage{frames};
    QQmlComponent look{&stage};
};

void runAFrameWith2000IdleComponents(benchmark::State& state) {
    Theatre theatre;
    for (int i = 0; i < 100; ++i)
        create<Idler>(theatre.container, &theatre.look);
    for (auto _ : state)
        theatre.frames.run(0.01);
    state.SetItemsProcessed(state.iterations() * 2000);
}
BENCHMARK(runAFrameWith2000IdleComponents);

void makeAnObjectWith20Components(benchmark::State& state) {
    Theatre theatre;
    for (auto _ : state) {
        QObject* object = create<Idler>(theatre.container, &theatre.look).object()->parent();
        state.PauseTiming();
        theatre.frames.destroy(object);
        theatre.frames.run(0.01);
        state.ResumeTiming();
    }
}
BENCHMARK(makeAnObjectWith20Components);

}
}

#include "SceneBenchmark.moc"
