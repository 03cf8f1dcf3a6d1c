#include "world/camera/CameraTouchInputHandler.h"

#include "world/input/TouchInputHandler.h"

namespace Quillmere {

CameraTouchInputHandler::CameraTouchInputHandler(const Settings& settings, TouchInputHandler& touch,
                                                 CameraPointerInputHandler& camera)
    : _settings(settings), _touch(touch), _camera(camera) {
    using Options = TouchInputHandler::ObservableOptions;
    touch.SwipingWithOneFinger.observe(this, &CameraTouchInputHandler::onSwiping);
    touch.addObserver(Options::TwoFingerPinchMagnitudeDelta, this, &CameraTouchInputHandler::onPinchDelta);
    touch.SwipePointerPosition.observe(this, &CameraTouchInputHandler::onSwipePosition);
    touch.PinchingWithTwoFingers.observe(this, &CameraTouchInputHandler::onPinching);
}

void CameraTouchInputHandler::onSwiping() {
    const bool swiping = _touch.SwipingWithOneFinger;
    if (!swiping || _touch.MovesWorld()) _camera.SetDragging(swiping);
}

void CameraTouchInputHandler::onPinchDelta() {
    if (_settings.CameraZoomEnabled && _touch.TwoFingerPinchMagnitudeDelta() != 0)
        _camera.SetZoomDelta(_touch.TwoFingerPinchMagnitudeDelta(), _settings);
}

void CameraTouchInputHandler::onSwipePosition() {
    if (_touch.OneFingerSwipeDelta().isNull()) return;
    // A swipe that might have opened a menu drags the world from the moment when it turns out to be none.
    if (!_camera.Dragging && _touch.MovesWorld()) _camera.SetDragging(true);
    _camera.ComputeDragTargetDelta(_touch.FormerSwipePointerPosition(), _touch.SwipePointerPosition);
}

void CameraTouchInputHandler::onPinching() {
    const bool pinching = _touch.PinchingWithTwoFingers;
    if (!pinching || _touch.MovesWorld()) _camera.Zooming = pinching;
}

}
