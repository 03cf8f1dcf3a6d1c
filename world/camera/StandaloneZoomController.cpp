#include "world/camera/StandaloneZoomController.h"

namespace Quillmere {

void StandaloneZoomController::Construct(Input& input, CameraPointerInputHandler& camera, MouseInputHandler* mouse) {
    _input = &input;
    _camera = &camera;
    _mouse = mouse;
    _available = mouse;
    emit availableChanged();
}

int StandaloneZoomController::axis(int forward, int back) const {
    return _input->keys().isHeld(forward) - _input->keys().isHeld(back);
}

void StandaloneZoomController::frame(double seconds) {
    if (!_mouse) return;
    const int pressed = std::exchange(_pressed, 0);
    _mouse->ButtonZoom(_zoomStrength * float(pressed ? pressed : axis(Qt::Key_Plus, Qt::Key_Minus)));
    const QVector3D way(float(axis(Qt::Key_Right, Qt::Key_Left)), 0, float(axis(Qt::Key_Up, Qt::Key_Down)));
    // The world moves against the camera.
    _camera->DragByKeys(-way * _scrollSpeed * float(seconds));
}

}
