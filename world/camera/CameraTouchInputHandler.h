#pragma once

#include "world/camera/CameraPointerInputHandler.h"

namespace Quillmere {

class TouchInputHandler;

/// One finger drags the ground, two change the distance.
class CameraTouchInputHandler : public Listener {
public:
    struct Settings : CameraPointerInputHandler::ZoomSettings {
        bool CameraZoomEnabled = true;
    };

    CameraTouchInputHandler(const Settings& settings, TouchInputHandler& touch, CameraPointerInputHandler& camera);

private:
    void onSwiping();
    void onPinchDelta();
    void onSwipePosition();
    void onPinching();

    const Settings _settings;
    const TouchInputHandler& _touch;
    CameraPointerInputHandler& _camera;
};

}
