#include "app/Game.h"
#include "engine/testing/HeapInUse.h"
#include "engine/testing/TemporaryFolder.h"
#include "production/currencies/SoftCurrencyService.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/views/ObjectSelectionService.h"
#include "progression/tutorial/TutorialService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/towns/TownData.h"
#include "ui/views/NavigationService.h"
#include "ui/views/ViewService.h"
#include "ui/views/ViewStack.h"
#include "world/camera/ViewCameraHandler.h"
#include "world/kingdom/KingdomNavigationHandler.h"
#include "world/kingdom/RegionTownsService.h"
#include "world/kingdom/TownNavigationHandler.h"
#include "world/producers/ProducerViewModel.h"
#include "world/selection/BuildingViewModelHandler.h"

#include <QCoreApplication>
#include <QEventLoop>
#include <QFile>
#include <QQuickView>
#include <QRegularExpression>
#include <algorithm>
#include <benchmark/benchmark.h>
#include <ctime>

namespace Quillmere {
namespace {

/// Waits in an event loop, as the game does, for only there does Qt delete objects by deleteLater().
void awaitPicture(QQuickWindow& window) {
    QEventLoop loop;
    QObject::connect(&window, &QQuickWindow::frameSwapped, &loop, &QEventLoop::quit, Qt::QueuedConnection);
    loop.exec();
}

void watch(QQuickWindow& window, double seconds) {
    for (const QDeadlineTimer end(qint64(seconds * 1000)); !end.hasExpired();)
        awaitPicture(window);
}

/// Counts the program's memory and its peak. Only Linux provides these values.
void countMemory(benchmark::State& state) {
    QFile file("/proc/self/status");
    if (!file.open(QFile::ReadOnly)) return;
    const QString status = file.readAll();
    const auto megabytes = [&](const QString& name) {
        return QRegularExpression(name + R"(:\s*(\d+) kB)").match(status).captured(1).toDouble() * 1024 / 1e6;
    };
    state.counters["MB"] = megabytes("VmRSS");
    state.counters["MB at most"] = megabytes("VmHWM");
}

/// The baseline for the game's start and memory: the minimum that any 3D game needs. Run each benchmark in a process of
/// its own.
void emptyWindow(benchmark::State& state) {
    for (auto _ : state) {
        QQuickView window;
        QQmlComponent look(window.engine());
        look.setData("import QtQuick3D\n"
                     "View3D { PerspectiveCamera { z: 100 } DirectionalLight {}\n"
                     "Model { source: '#Cube'; materials: DefaultMaterial {} } }",
                     {});
        window.setResizeMode(QQuickView::SizeRootObjectToView);
        window.setContent({}, &look, look.create());
        window.resize(1280, 720);
        window.show();
        awaitPicture(window);
        countMemory(state);
    }
}
BENCHMARK(emptyWindow)->Iterations(1)->UseRealTime()->Unit(benchmark::kMillisecond);

/// The real game in its first town.
struct MeasuredGame {
    MeasuredGame() {
        qputenv("XDG_DATA_HOME", folder.path("").toUtf8());
        QElapsedTimer time;
        time.start();
        game.emplace();
        awaitPicture(game->window());
        untilTitle = double(time.elapsed());
        while (!game->isPlaying())
            awaitPicture(game->window());
        awaitPicture(game->window());
        untilTown = double(time.elapsed());
    }
    /// Builds everything in the town, lets it work, and opens the panel of a producer.
    void growTown() {
        Container& view = game->scenes().find("TownView")->container();
        view.get<TutorialService>().SolveTutorials();
        TownData& town = view.get<TownData>();
        const auto& upgrades = view.get<ProducerUpgradeService>();
        for (ProducerData* producer : town.GetProducerDatas()) {
            town.SetCurrency(SoftCurrency::Money, 1e9);
            town.SetCurrency(SoftCurrency::Worker, 1e6);
            upgrades.MultipleOutputUpgradesForProducer(*producer, 20);
            upgrades.MultipleWorkerUpgradesForProducer(*producer, 20);
        }
        while (town.Level < 20) {
            view.get<SoftCurrencyService>().AddCurrency(town, SoftCurrency::Glory, 1e4);
            watch(game->window(), 0.1);
        }
        auto& mill = *view.get<BuildingViewModelHandler>().GetViewModelForLocationID(ProducerType::MillTutorial);
        view.get<ObjectSelectionService>().Select(&mill, *town.ObjectSelectionData, false);
        watch(game->window(), 4);
    }

    /// Shows nothing but the world of a view, from the given share of the greatest distance.
    void lookFrom(const char* scene, double percent) {
        Container& view = game->scenes().find(scene)->container();
        if (auto* town = view.find<TownData>())
            view.get<ObjectSelectionService>().Select(nullptr, *town->ObjectSelectionData, false);
        watch(game->window(), 1);
        view.get<ViewCameraHandler>().ZoomTo(float(percent / 100), 0, QEasingCurve::Linear);
        watch(game->window(), 4);
    }

    Container& base() { return game->scenes().find("Base")->container(); }

    TemporaryFolder folder;
    double untilTitle = 0, untilTown = 0; ///< milliseconds
    std::optional<Game> game;
};

void startIntoTown(benchmark::State& state) {
    for (auto _ : state) {
        MeasuredGame measured;
        state.SetIterationTime(measured.untilTown / 1000);
        state.counters["title, ms"] = measured.untilTitle;
        state.counters["town after it, ms"] = measured.untilTown - measured.untilTitle;
        watch(measured.game->window(), 4);
        countMemory(state);
    }
}
BENCHMARK(startIntoTown)->Iterations(1)->UseManualTime()->Unit(benchmark::kMillisecond);

/// The processor time of this thread, or of the whole process.
double workedMilliseconds(clockid_t worker = CLOCK_THREAD_CPUTIME_ID) {
    timespec time;
    clock_gettime(worker, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) * 1e-6;
}

/// Measures frames. The median is the main thread's time in a frame. The processor time also includes the threads that
/// draw, and varies by a third on a busy machine. With QSG_RENDER_LOOP=basic and LP_NUM_THREADS=0 the main thread draws
/// as well, and the median differs by some per cent only.
void measureFrames(benchmark::State& state, QQuickWindow& window) {
    std::vector<double> frames;
    const double start = workedMilliseconds(CLOCK_PROCESS_CPUTIME_ID);
    for (auto _ : state) {
        const double before = workedMilliseconds();
        awaitPicture(window);
        frames.push_back(workedMilliseconds() - before);
    }
    state.counters["processor, ms"] = (workedMilliseconds(CLOCK_PROCESS_CPUTIME_ID) - start) / double(frames.size());
    // The median is used, for other programs make some frames longer.
    std::ranges::sort(frames);
    state.counters["median, ms"] = frames[frames.size() / 2];
    countMemory(state);
}

/// The busy town with its interface.
void frameOfPlayedGame(benchmark::State& state) {
    MeasuredGame measured;
    measured.growTown();
    measureFrames(state, measured.game->window());
}
BENCHMARK(frameOfPlayedGame)->Iterations(100)->Unit(benchmark::kMillisecond);

/// The town from the distance of the first look, and zoomed out.
void frameOfTown(benchmark::State& state) {
    MeasuredGame measured;
    measured.growTown();
    measured.lookFrom("TownView", double(state.range(0)));
    measureFrames(state, measured.game->window());
}
BENCHMARK(frameOfTown)->Arg(10)->Arg(100)->Iterations(100)->Unit(benchmark::kMillisecond);

void frameOfMap(benchmark::State& state) {
    MeasuredGame measured;
    measured.growTown();
    measured.base().get<KingdomNavigationHandler>().NavigateToKingdom();
    do
        watch(measured.game->window(), 2);
    while (!measured.game->isPlaying());
    measured.lookFrom("RegionView", double(state.range(0)));
    measureFrames(state, measured.game->window());
}
BENCHMARK(frameOfMap)->Arg(60)->Arg(100)->Iterations(100)->Unit(benchmark::kMillisecond);

void frameOfCoveredTown(benchmark::State& state) {
    MeasuredGame measured;
    measured.growTown();
    measured.base().get<NavigationService>().OpenSettings();
    watch(measured.game->window(), 1);
    measureFrames(state, measured.game->window());
}
BENCHMARK(frameOfCoveredTown)->Iterations(100)->Unit(benchmark::kMillisecond);

void minimisedGame(benchmark::State& state) {
    MeasuredGame measured;
    measured.growTown();
    // A virtual screen has no window manager that could minimise it.
    measured.game->window().hide();
    measured.base().get<Lifecycle>().setPaused(true);
    const auto rest = [](int milliseconds) {
        QEventLoop loop;
        QTimer::singleShot(milliseconds, &loop, &QEventLoop::quit);
        loop.exec();
    };
    rest(2000);
    for (auto _ : state) {
        const double before = workedMilliseconds(CLOCK_PROCESS_CPUTIME_ID);
        rest(5000);
        state.counters["per cent of a core"] = (workedMilliseconds(CLOCK_PROCESS_CPUTIME_ID) - before) / 50;
    }
}

/// Opens every screen, every town and the map once in each iteration. After the second one the memory in use should not
/// grow any more. Single figures differ by 20 MB, so look at the trend. Mesa's software renderer keeps finished frames
/// with their resources, more of them on a busy machine; with LP_NUM_THREADS=0 it keeps none.
void memoryOfManyVisits(benchmark::State& state) {
    MeasuredGame measured;
    measured.growTown();
    Container& base = measured.base();
    const auto await = [&](const char* scene, auto isThere) {
        do
            watch(measured.game->window(), 0.3);
        while (!measured.game->isPlaying() || !measured.game->scenes().find(scene) || !isThere());
    };
    const auto openTown = [&](TownData& town) {
        base.get<TownNavigationHandler>().NavigateToTown(town);
        await("TownView",
              [&] { return &measured.game->scenes().find("TownView")->container().get<TownData>() == &town; });
    };
    auto& founding = base.get<RegionTownsService>();
    const auto towns = base.get<KingdomDataRepository>().Data().GetTownDatas();
    for (TownData* town : towns) {
        base.get<KingdomDataRepository>().Data().TownBuildCurrencyAmount = 1e6;
        founding.CheckTownBuildingPossible(*town);
        founding.StartBuildingTown(*town);
        founding.FinishBuildingTownWithDiamonds(*town);
    }
    std::vector<double> inUse;
    for (auto _ : state) {
        for (const ViewKind kind :
             {ViewKind::ShopScreen, ViewKind::SettingsScreen, ViewKind::AchievementsScreen, ViewKind::BluePrintsScreen,
              ViewKind::DailyBonusCardsScreen, ViewKind::AccountScreen, ViewKind::WonderView}) {
            ViewStack& screens = base.get<ViewService>().GetStack(ViewStackType::ScreenStack);
            screens.This(kind);
            watch(measured.game->window(), 0.5);
            screens.Clear();
            watch(measured.game->window(), 0.3);
        }
        for (TownData* town : towns | std::views::reverse) {
            base.get<KingdomNavigationHandler>().NavigateToKingdom();
            await("RegionView", [] { return true; });
            openTown(*town);
        }
        base.get<Stage>().collectGarbage();
        watch(measured.game->window(), 1);
        inUse.push_back(megabytesInUse());
        qInfo("in use after %zu times: %.0f MB", inUse.size(), inUse.back());
    }
    countMemory(state);
    state.counters["in use after two, MB"] = inUse[1];
    state.counters["in use, MB"] = inUse.back();
}
BENCHMARK(memoryOfManyVisits)->Iterations(20)->UseRealTime()->Unit(benchmark::kMillisecond);

BENCHMARK(minimisedGame)->Iterations(1)->UseRealTime()->Unit(benchmark::kMillisecond);

}
}
