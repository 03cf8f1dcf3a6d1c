#include "world/camera/CameraInstaller.h"

#include "engine/container/Container.h"
#include "engine/device/Device.h"
#include "engine/world/Collider.h"
#include "world/camera/CameraFocusPoint.h"
#include "world/camera/CameraMouseInputHandler.h"
#include "world/camera/CameraTouchInputHandler.h"
#include "world/camera/RegionViewCameraHandler.h"
#include "world/camera/TownViewCameraHandler.h"
#include "world/input/TouchInputHandler.h"

namespace Quillmere {

namespace {

// What designers decided. Offset and distances lie on one line, so that the slant stays the same at every zoom.
const CameraZoomHandler::Settings zoomSettings{
    .ZoomDistancesPortait = {0, 130, 117},
    .ZoomDistancesLandscape = {0, 90, 81},
    .LookAtPositionOffset = {54, 60},
    .InitialTweenSpeedInSeconds = 0.35f,
    .InitialZoom = 0.1f,
};
/// The whole width of a region fits on a phone that is held upright, and the towns' signs have room.
const CameraZoomHandler::Settings mapZoomSettings = [] {
    CameraZoomHandler::Settings settings = zoomSettings;
    settings.ZoomDistancesLandscape = {0, 60, 54};
    settings.ZoomDistancesPortait = {0, 250, 225};
    settings.InitialZoom = 0.5f;
    return settings;
}();
const CameraMoveHandler::Settings moveSettings{.TweenSpeed = 0.04f, .HardBorderOffset = 16};
constexpr float metersForAPinchedPixel = 0.4f;
/// A notch of the wheel counts a tenth.
constexpr float metersForTenNotches = 121;

void installMouse(Container& view) {
    view.value(MouseInputHandler::Settings());
    view.single<MouseInputHandler>()
        .as<InputHandler>()
        .tick(&MouseInputHandler::Tick)
        .lateTick(&MouseInputHandler::LateTick)
        .fixedTick(&MouseInputHandler::FixedTick);
    CameraMouseInputHandler::Settings settings;
    settings.ZoomFactor = metersForTenNotches;
    view.value(settings);
    view.single<CameraMouseInputHandler>().as<CameraPointerInputHandler>().tick(&CameraMouseInputHandler::Tick);
}

void installTouch(Container& view) {
    view.value(TouchInputHandler::Settings());
    view.single<TouchInputHandler>()
        .as<InputHandler>()
        .tick(&TouchInputHandler::Tick)
        .lateTick(&TouchInputHandler::LateTick);
    CameraPointerInputHandler::Settings settings;
    settings.ZoomFactor = metersForAPinchedPixel;
    view.value(settings);
    view.single<CameraTouchInputHandler>().as<CameraPointerInputHandler>().tick(&CameraTouchInputHandler::Tick);
}

template<class Handler>
void installCamera(Container& view, CameraZoomHandler::Settings zoom) {
    view.single<Camera>();
    view.single<Colliders>();
    view.single<InputHandler::Services>();
    const Device* device = view.find<Device>();
    const bool byTouch = device && device->isHandheld;
    byTouch ? installTouch(view) : installMouse(view);
    // The notches of a wheel need smoothing, fingers want to be followed.
    if (byTouch) zoom.InitialTweenSpeedInSeconds = 0.1f;
    view.value(zoom);
    view.single<CameraZoomHandler>().eager();
    view.value(moveSettings);
    view.single<CameraMoveHandler>().lateTick(&CameraMoveHandler::LateTick);
    view.single<ViewCameraHandler::Parts>();
    view.single<Handler>()
        .template as<CameraHandler, ViewCameraHandler>()
        .initialise(&Handler::Initialize)
        .dispose(&Handler::Dispose);
}

}

void installCameras(Container& base) {
    base.single<CameraService>();
    base.single<CameraFocusPointsRepository>();
}

void installTownCamera(Container& view) { installCamera<TownViewCameraHandler>(view, zoomSettings); }
void installRegionCamera(Container& view) { installCamera<RegionViewCameraHandler>(view, mapZoomSettings); }

}
