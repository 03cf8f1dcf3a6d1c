#include "app/testing/TestTownScene.h"
#include "world/camera/CameraService.h"

#include <benchmark/benchmark.h>

namespace Quillmere {
namespace {

/// Measures the main thread's work without drawing in a frame of the first town, fully built and with a selection.
void openTownFrame(benchmark::State& state) {
    TestTownScene scene;
    scene.world.useShippedContent();
    scene.begin();
    scene.world.buildAll(10, 20, 10);
    TownData& town = scene.world.town("GrasSettingTown1");
    auto* look = new QQmlComponent(&scene.stage, &scene.stage);
    look->setData("import QtQuick\n import Fernhallow\n World { id: world; "
                  "width: 1280; height: 720; property string layout\n"
                  "target: rig.target; distance: rig.distance; slant: rig.slant\n"
                  "CameraRig { id: rig }\n"
                  "TownContent { layout: 'GrasSettingTownLayout0'; level: 10 } }",
                  {});
    scene.open(town, look);
    CameraHandler& camera = scene.view->get<CameraHandler>();
    bool there = false;
    int frames = 0;
    for (auto _ : state) {
        // The camera is moved all the time.
        if (frames++ % 50 == 0) {
            there = !there;
            camera.MoveTo({there ? 20.f : -20.f, 0, 0}, 1, QEasingCurve::Linear);
            camera.ZoomTo(there ? 0.8f : 0.2f, 1, QEasingCurve::Linear);
        }
        scene.world.frame(0.02);
    }
}
BENCHMARK(openTownFrame)->Unit(benchmark::kMicrosecond);

}
}
