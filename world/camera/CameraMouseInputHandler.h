#pragma once

#include "world/camera/CameraPointerInputHandler.h"
#include "world/input/MouseInputHandler.h"

namespace Quillmere {

/// The mouse drags the ground, its wheel changes the distance.
class CameraMouseInputHandler : public Listener {
public:
    struct Settings : CameraPointerInputHandler::ZoomSettings {
        MouseInputHandler::MouseButton CameraDragMouseButton = MouseInputHandler::MouseButton::Left;
    };

    CameraMouseInputHandler(const Settings& settings, MouseInputHandler& mouse, CameraPointerInputHandler& camera);

private:
    void onWheelScrolling();
    void onWheelDelta();
    void onButtonDragging();
    void onMousePosition();

    const Settings _settings;
    const MouseInputHandler& _mouse;
    CameraPointerInputHandler& _camera;
};

}
