#pragma once

#include "world/camera/CameraPointerInputHandler.h"

namespace Quillmere {

class TouchInputHandler;

/// One finger drags the ground, two change the distance.
class CameraTouchInputHandler : public CameraPointerInputHandler {
public:
    CameraTouchInputHandler(const Settings& settings, Camera& camera, TouchInputHandler& input);

private:
    void onSwiping();
    void onPinchDelta();
    void onSwipePosition();
    void onPinching();

    const TouchInputHandler& _input;
};

}
