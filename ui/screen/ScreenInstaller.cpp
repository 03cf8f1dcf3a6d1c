/*
 * Binds the screen services and chooses the canvas settings from the kind of device and the
 * diagonal. The choice is made once, during installation, and bound as a value. Device and Screen
 * must therefore be in the container, and the screen measured, before this runs; a later resize
 * does not choose again.
 */
#include "ui/screen/ScreenInstaller.h"

#include "engine/container/Container.h"
#include "engine/device/Device.h"
#include "engine/device/Log.h"
#include "ui/screen/OrientationStateCanvasScaleAdjuster.h"
#include "ui/screen/OrientationStateChecker.h"
#include "ui/screen/ScreenCenterPositionSetter.h"
#include "ui/screen/ScreenPositionsRepository.h"

namespace Quillmere {

namespace {

using CanvasSettings = OrientationStateCanvasScaleAdjuster::Settings;

/// On phones the scale depends on the shorter side in both orientations.
const CanvasSettings phoneCanvas{.PortraitMatch = 0,
                                 .PortaitTargetResolution = {514, 914},
                                 .LandscapeMatch = 1,
                                 .LandscapeTargetResolution = {914, 514}};
// The matches left out keep their defaults, 1 for portrait and 0.66 for landscape.
const CanvasSettings tabletCanvas{.PortaitTargetResolution = {768, 1080}, .LandscapeTargetResolution = {1200, 750}};
const CanvasSettings desktopCanvas;

CanvasSettings canvasOf(const Device* device, const Screen* screen, float threshold) {
    if (!device || !device->isHandheld || !screen) return desktopCanvas;
    // Agrees with IsTabletSize at the limit: a diagonal of exactly the threshold is a tablet.
    const bool isPhone = threshold > screen->diagonal();
    Log::info(QString("ORIENTATION: Device is %1. TRESHOLD: %2 | SIZE: %3")
                  .arg(isPhone ? "PHONE" : "TABLET")
                  .arg(threshold)
                  .arg(screen->diagonal()));
    return isPhone ? phoneCanvas : tabletCanvas;
}

}

void installScreen(Container& application) {
    const OrientationStateChecker::Settings checker;
    application.value(checker);
    application.single<OrientationStateChecker>();
    application.value(canvasOf(application.find<Device>(), application.find<Screen>(), checker.TabletThreshold));
    application.single<ScreenPositionsRepository>();
    // Its whole effect is the position it registers, so it is created without waiting for a
    // request.
    application.single<ScreenCenterPositionSetter>().eager();
}

}
