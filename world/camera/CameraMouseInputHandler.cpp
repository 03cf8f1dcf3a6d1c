#include "world/camera/CameraMouseInputHandler.h"

namespace Quillmere {

CameraMouseInputHandler::CameraMouseInputHandler(const Settings& settings, MouseInputHandler& mouse,
                                                 CameraPointerInputHandler& camera)
    : _settings(settings), _mouse(mouse), _camera(camera) {
    using Options = MouseInputHandler::ObservableOptions;
    mouse.MouseWheelScrolling.observe(this, &CameraMouseInputHandler::onWheelScrolling);
    mouse.MouseWheelDelta.observe(this, &CameraMouseInputHandler::onWheelDelta);
    mouse.addObserver(Options::LeftMouseButtonDragging, this, &CameraMouseInputHandler::onButtonDragging);
    mouse.MousePosition.observe(this, &CameraMouseInputHandler::onMousePosition);
}

void CameraMouseInputHandler::onWheelScrolling() {
    const bool scrolling = _mouse.MouseWheelScrolling;
    if (!scrolling || _mouse.ZoomsWorld()) _camera.Zooming = scrolling;
}

void CameraMouseInputHandler::onWheelDelta() {
    _camera.SetZoomDelta(_mouse.ZoomsWorld() ? -_mouse.MouseWheelDelta : 0, _settings);
}

void CameraMouseInputHandler::onButtonDragging() {
    const bool dragging = _mouse.getDragging(_settings.CameraDragMouseButton);
    if (!dragging || _mouse.DragsWorld()) _camera.SetDragging(dragging);
}

void CameraMouseInputHandler::onMousePosition() {
    if (_mouse.getDragging(_settings.CameraDragMouseButton))
        _camera.ComputeDragTargetDelta(_mouse.FormerMousePosition(), _mouse.MousePosition);
}

}
