#include "world/camera/CameraMouseInputHandler.h"

namespace Quillmere {

CameraMouseInputHandler::CameraMouseInputHandler(const Settings& settings, Camera& camera, MouseInputHandler& input)
    : CameraPointerInputHandler(settings, camera), _input(input), _dragButton(settings.CameraDragMouseButton) {
    using Options = MouseInputHandler::ObservableOptions;
    input.addObserver(Options::MouseWheelScrolling, this, &CameraMouseInputHandler::onWheelScrolling);
    input.addObserver(Options::MouseWheelScrollDelta, this, &CameraMouseInputHandler::onWheelDelta);
    input.addObserver(Options::LeftMouseButtonDragging, this, &CameraMouseInputHandler::onButtonDragging);
    input.addObserver(Options::MousePosition, this, &CameraMouseInputHandler::onMousePosition);
}

void CameraMouseInputHandler::onWheelScrolling() {
    const bool scrolling = _input.MouseWheelScrolling;
    if (!scrolling || _input.ZoomsWorld()) Zooming = scrolling;
}

void CameraMouseInputHandler::onWheelDelta() { SetZoomDelta(_input.ZoomsWorld() ? -_input.MouseWheelDelta : 0); }

void CameraMouseInputHandler::onButtonDragging() {
    const bool dragging = _input.getDragging(_dragButton);
    if (!dragging || !_input.PointerOverUI()) setDragging(dragging);
}

void CameraMouseInputHandler::onMousePosition() {
    const bool holdsWorld = Dragging && _input.getDragging(_dragButton);
    if (isDragEnabled() && holdsWorld && !_input.MousePositionDelta().isNull())
        ComputeDragTargetDelta(_input.FormerMousePosition(), _input.MousePosition);
}

}
