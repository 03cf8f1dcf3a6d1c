#include "devtools/samples/Loading.h"

#include "engine/device/Log.h"
#include "engine/random/Random.h"
#include "engine/scene/Stage.h"

namespace Quillmere {

void Loading::ShowLoadingScreen() {
    if (_current || _archetypes.isEmpty()) return;
    const QString& look = getRandom(_archetypes, container().get<Random>());
    _current = &create<QObject>(container(), look, object());
    Log::info("Show Loading Screen");
    _current->setProperty("shown", true);
}

void Loading::SetProgress(float progress) {
    if (!_current) return;
    Log::info("Progress " + QString::number(progress));
    _current->setProperty("progress", progress);
    _current->setProperty("progressText", QString::number(int(progress * 100)) + '%');
}

void Loading::HideLoadingScreen() {
    if (!_current) return;
    Log::info("Hide Loading Screen");
    _current->setProperty("shown", false);
    const double secondsToFade = 0.3;
    stage().frames().destroy(_current.get(), secondsToFade);
}

void Loading::demonstrate() {
    if (!_demonstration.running()) _demonstration = start(fillSlowly());
}

Routine Loading::fillSlowly() {
    ShowLoadingScreen();
    for (int tenths = 0; tenths < 10; ++tenths) {
        SetProgress(float(tenths) / 10);
        co_await seconds(1);
    }
    SetProgress(1);
    HideLoadingScreen();
}

}
