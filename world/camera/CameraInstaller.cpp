#include "world/camera/CameraInstaller.h"

#include "engine/container/Container.h"
#include "engine/world/Collider.h"
#include "world/camera/CameraFocusPoint.h"
#include "world/camera/CameraMouseInputHandler.h"
#include "world/camera/CameraTouchInputHandler.h"
#include "world/camera/RegionViewCameraHandler.h"
#include "world/camera/TownViewCameraHandler.h"
#include "world/input/InputHandler.h"
#include "world/input/TouchInputHandler.h"

namespace Quillmere {

namespace {

// The design of the camera. Offset and distances lie on one line, so that the slant is the same at every zoom.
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
    settings.ZoomDistancesLandscape = {0, 52, 46.8f};
    settings.ZoomDistancesPortait = {0, 250, 225};
    settings.InitialZoom = 0.6f;
    return settings;
}();
const CameraMoveHandler::Settings moveSettings{.TweenSpeed = 0.04f, .HardBorderOffset = 16};
/// With fingers the camera must follow almost at once.
const CameraTouchInputHandler::Settings pinchSettings{{.ZoomFactor = 0.4f, .ZoomTweenSpeed = 0.1f}};
/// A notch of the wheel has the value 0.1. Its jumps need smoothing.
const CameraMouseInputHandler::Settings wheelSettings{{.ZoomFactor = 121, .ZoomTweenSpeed = 0.35f}};

/// A finger rolls some pixels during a tap, and so does the mouse of a player in a hurry.
const InputHandler::Settings tapSettings{.SinglePointerMaximalSelectionDistance = 16};

/// Binds the pointer. Mouse and fingers move the same one, for the player may switch between them.
void installPointer(Container& view) {
    view.value(tapSettings);
    view.single<InputHandler>();
    view.value(TouchInputHandler::Settings());
    view.single<TouchInputHandler>().tick(&TouchInputHandler::Tick).lateTick(&TouchInputHandler::LateTick);
    view.value(MouseInputHandler::Settings());
    view.single<MouseInputHandler>()
        .tick(&MouseInputHandler::Tick)
        .lateTick(&MouseInputHandler::LateTick)
        .fixedTick(&MouseInputHandler::FixedTick);

    view.value(CameraPointerInputHandler::Settings());
    view.single<CameraPointerInputHandler>().tick(&CameraPointerInputHandler::Tick);
    view.value(pinchSettings);
    view.single<CameraTouchInputHandler>().eager();
    view.value(wheelSettings);
    view.single<CameraMouseInputHandler>().eager();
}

template<class Handler>
void installCamera(Container& view, const CameraZoomHandler::Settings& zoom) {
    view.single<Camera>();
    view.single<Colliders>();
    installPointer(view);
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
