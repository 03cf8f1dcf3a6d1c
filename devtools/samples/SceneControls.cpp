/*
 * Small components for QML that pass one action to a service from the container, such as a
 * restart, a scene change or a save, or that keep a value for display. The values are announced by
 * signals, so a change to them has to be followed by an emit.
 */
#include "devtools/samples/SceneControls.h"

#include "core/kinds/GeneralSceneName.h"
#include "core/restart/RestartService.h"
#include "engine/data/EnumNames.h"
#include "state/saving/DataSaveHandler.h"
#include "ui/scenes/SceneLoadingService.h"
#include "ui/screen/OrientationStateChecker.h"

namespace Quillmere {

void RestartButton::restart() { container().get<RestartService>().RestartApp(); }

void GeneralSceneLoaderButton::navigateToScene() {
    QStringList names;
    for (const int scene : _sceneNames)
        names << enumName(GeneralSceneName(scene));
    SceneLoadingService& scenes = container().get<SceneLoadingService>();
    _loadAdditionaly ? scenes.LoadScenes(names) : scenes.ChangeScenes(names);
}

// Runs once per notification between observe and stopObserving, which register and remove this
// very method.
void ObservedSample::count() {
    ++_notifications;
    emit notified();
}

void SaveOnLoad::started() { container().get<DataSaveHandler>().Save(); }

void ScreenSizeChecker::started() {
    // The subscription covers later changes of the size; the direct call gives the first text.
    _screen->OnDeviceSizeChange.add(this, &ScreenSizeChecker::show);
    show();
}

void ScreenSizeChecker::show() {
    _text = QString::number(_screen->DiagonalSize()) + " inches" + (_screen->IsTabletSize() ? " [TABLET]" : " [PHONE]");
    emit textChanged();
}

}
