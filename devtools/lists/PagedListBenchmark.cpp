#include "devtools/lists/AsyncScrollerItemLoader.h"
#include "engine/scene/Stage.h"
#include "engine/testing/ManualClock.h"

#include <benchmark/benchmark.h>

namespace Quillmere {
namespace {

/// Measures a frame in which a list with this number of rows is scrolled by 30 units, back and forth around its middle.
void scrollPagedList(benchmark::State& state) {
    ManualClock clock;
    Frames frames(clock);
    Container container;
    Stage stage(frames);
    stage.root().setSize({500, 600});
    QObject& page = stage.make("PagedListPage.qml", container,
                               {.properties = {{"secondsToLoad", 0}, {"rowsOfAPage", int(state.range(0))}}});
    auto& list = *findBelow<AsyncScrollerItemLoader>(&page);
    list.setProperty("rowsAhead", 0);
    while (list.isLoading())
        frames.run(0.01);

    QObject* view =
        *std::ranges::find_if(page.children(), [](QObject* child) { return child->inherits("QQuickListView"); });
    QMetaObject::invokeMethod(view, "positionViewAtIndex", Q_ARG(int, int(state.range(0) / 2 - 10)), Q_ARG(int, 0));
    const double top = view->property("contentY").toDouble();
    int step = 0;
    for (auto _ : state) {
        view->setProperty("contentY", top + 30 * std::abs(++step % 40 - 20));
        frames.run(0.01);
    }
    state.counters["rows"] = double(list.Values().size());
    state.counters["items"] = double(view->property("contentItem").value<QQuickItem*>()->childItems().size());
}
BENCHMARK(scrollPagedList)->Arg(20)->Arg(10'000)->Unit(benchmark::kMicrosecond);

}
}
