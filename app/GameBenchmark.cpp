#include "app/Game.h"
#include "engine/storage/Folder.h"
#include "engine/testing/TemporaryFolder.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/views/ProducerViewModel.h"
#include "state/TownData.h"
#include "world/selection/BuildingViewModelHandler.h"
#include "world/selection/ObjectSelectionService.h"

#include <QCoreApplication>
#include <QFile>
#include <QQuickView>
#include <algorithm>
#include <atomic>
#include <benchmark/benchmark.h>
#include <ctime>

namespace Quillmere {
namespace {

/// Waits for pictures of a window.
class Watcher {
public:
    explicit Watcher(QQuickWindow& window) {
        QObject::connect(&window, &QQuickWindow::frameSwapped, [this] { ++_pictures; });
    }
    void awaitPicture() {
        const int before = _pictures;
        while (_pictures == before)
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    }

private:
    std::atomic<int> _pictures = 0;
};

/// What the whole program holds in memory. Linux alone tells it so.
double residentMegabytes() {
    QFile file("/proc/self/statm");
    if (!file.open(QFile::ReadOnly)) return 0;
    return file.readAll().split(' ').value(1).toDouble() * 4096 / 1e6;
}

/// The least that any game in three dimensions needs: what the game's start and memory are compared with. Each is
/// measured in a run of its own.
void emptyWindow(benchmark::State& state) {
    for (auto _ : state) {
        QQuickView window;
        Watcher watcher(window);
        QQmlComponent look(window.engine());
        look.setData("import QtQuick3D\n"
                     "View3D { PerspectiveCamera { z: 100 } DirectionalLight {}\n"
                     "Model { source: '#Cube'; materials: DefaultMaterial {} } }",
                     {});
        window.setResizeMode(QQuickView::SizeRootObjectToView);
        window.setContent({}, &look, look.create());
        window.resize(1280, 720);
        window.show();
        watcher.awaitPicture();
        state.counters["MB"] = residentMegabytes();
    }
}
BENCHMARK(emptyWindow)->Iterations(1)->UseRealTime()->Unit(benchmark::kMillisecond);

/// The real game in its first town.
struct MeasuredGame {
    MeasuredGame() {
        qputenv("XDG_DATA_HOME", folder.path("").toUtf8());
        game.emplace();
        watcher.emplace(game->window());
        watcher->awaitPicture();
        untilTitle = double(time.elapsed());
        while (!game->isPlaying())
            watcher->awaitPicture();
        watcher->awaitPicture();
        untilTown = double(time.elapsed());
    }
    /// Everything is built, works and has money to take, and the panel of a producer is open.
    void buildTown() {
        Container& view = game->scenes().find("TownView")->container();
        TownData& town = view.get<TownData>();
        const auto& upgrades = view.get<ProducerUpgradeService>();
        for (ProducerData* producer : town.GetProducerDatas()) {
            town.SetCurrency(SoftCurrency::Money, 1e9);
            town.SetCurrency(SoftCurrency::Worker, 1e6);
            upgrades.MultipleOutputUpgradesForProducer(*producer, 20);
            upgrades.MultipleWorkerUpgradesForProducer(*producer, 20);
        }
        auto& mill = *view.get<BuildingViewModelHandler>().GetViewModelForLocationID(ProducerType::MillTutorial);
        view.get<ObjectSelectionService>().Select(&mill, *town.ObjectSelectionData, false);
        for (int picture = 0; picture < 30; ++picture)
            watcher->awaitPicture();
    }

    TemporaryFolder folder;
    QElapsedTimer time = [] {
        QElapsedTimer now;
        now.start();
        return now;
    }();
    double untilTitle = 0, untilTown = 0; ///< milliseconds
    std::optional<Game> game;
    std::optional<Watcher> watcher;
};

void startIntoTown(benchmark::State& state) {
    for (auto _ : state) {
        const MeasuredGame game;
        state.counters["title, ms"] = game.untilTitle;
        state.counters["town, ms"] = game.untilTown;
        state.counters["MB"] = residentMegabytes();
    }
}
BENCHMARK(startIntoTown)->Iterations(1)->UseRealTime()->Unit(benchmark::kMillisecond);

/// The time that this thread has worked.
double workedMilliseconds() {
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) * 1e-6;
}

/// What the main thread does for a frame of the busy town with its interface. Drawing has a thread of its own.
void frameOfPlayedGame(benchmark::State& state) {
    MeasuredGame game;
    game.buildTown();
    std::vector<double> frames;
    for (auto _ : state) {
        QCoreApplication::processEvents();
        const double before = workedMilliseconds();
        QEvent frame(QEvent::UpdateRequest);
        QCoreApplication::sendEvent(&game.game->window(), &frame);
        frames.push_back(workedMilliseconds() - before);
    }
    // Other programs make some of them longer.
    std::ranges::sort(frames);
    state.counters["median, ms"] = frames[frames.size() / 2];
    state.counters["MB"] = residentMegabytes();
}
BENCHMARK(frameOfPlayedGame)->Iterations(100)->Unit(benchmark::kMillisecond);

}
}
