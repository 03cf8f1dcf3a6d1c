#pragma once

#include "world/camera/CameraPointerInputHandler.h"
#include "world/input/MouseInputHandler.h"

namespace Quillmere {

/// The mouse drags the ground, its wheel changes the distance.
class CameraMouseInputHandler : public CameraPointerInputHandler {
public:
    struct Settings : CameraPointerInputHandler::Settings {
        MouseInputHandler::MouseButton CameraDragMouseButton = MouseInputHandler::MouseButton::Left;
    };

    CameraMouseInputHandler(const Settings& settings, Camera& camera, MouseInputHandler& input);

private:
    void onWheelScrolling();
    void onWheelDelta();
    void onButtonDragging();
    void onMousePosition();

    const MouseInputHandler& _input;
    const MouseInputHandler::MouseButton _dragButton;
};

}
