#include "world/camera/StandaloneZoomController.h"

#include "engine/device/Device.h"

namespace Quillmere {

void StandaloneZoomController::Construct(Input& input, CameraPointerInputHandler& camera, MouseInputHandler& mouse,
                                         const Device* device) {
    _input = &input;
    _camera = &camera;
    _mouse = &mouse;
    _available = !device || !device->isHandheld;
    emit availableChanged();
}

int StandaloneZoomController::axis(int forward, int back) const {
    return _input->keys().isHeld(forward) - _input->keys().isHeld(back);
}

/// The steps of zooming in this frame. A pressed key zooms one step at once, and a held one continues evenly.
float StandaloneZoomController::stepsOfKeys(double seconds) {
    constexpr double secondsOfFirstStep = 0.3, stepsInASecond = 2.5;
    const int direction = axis(Qt::Key_Plus, Qt::Key_Minus);
    if (std::exchange(_heldDirection, direction) != direction) {
        _heldSeconds = 0;
        return float(direction);
    }
    _heldSeconds += seconds;
    return _heldSeconds > secondsOfFirstStep ? float(direction * stepsInASecond * seconds) : 0;
}

void StandaloneZoomController::frame(double seconds) {
    const int pressed = std::exchange(_pressed, 0);
    _mouse->ButtonZoom(zoomStrength * (float(pressed) + stepsOfKeys(seconds)));
    const QVector3D way(float(axis(Qt::Key_Right, Qt::Key_Left)), 0, float(axis(Qt::Key_Up, Qt::Key_Down)));
    // Dragging moves the world, so the direction is the opposite of the camera's.
    _camera->DragByKeys(-way * _scrollSpeed * float(seconds));
}

}
