#include "world/camera/CameraTouchInputHandler.h"

#include "world/input/TouchInputHandler.h"

namespace Quillmere {

CameraTouchInputHandler::CameraTouchInputHandler(const Settings& settings, Camera& camera, TouchInputHandler& input)
    : CameraPointerInputHandler(settings, camera), _input(input) {
    using Options = TouchInputHandler::ObservableOptions;
    input.addObserver(Options::Swiping, this, &CameraTouchInputHandler::onSwiping);
    input.addObserver(Options::TwoFingerPinchMagnitudeDelta, this, &CameraTouchInputHandler::onPinchDelta);
    input.addObserver(Options::SwipePointerPosition, this, &CameraTouchInputHandler::onSwipePosition);
    input.addObserver(Options::Pinching, this, &CameraTouchInputHandler::onPinching);
}

void CameraTouchInputHandler::onSwiping() {
    const bool swiping = _input.SwipingWithOneFinger;
    if (!swiping || !_input.PointerOverUI()) setDragging(swiping);
}

void CameraTouchInputHandler::onPinchDelta() {
    if (isZoomEnabled() && _input.TwoFingerPinchMagnitudeDelta() != 0)
        SetZoomDelta(_input.TwoFingerPinchMagnitudeDelta());
}

void CameraTouchInputHandler::onSwipePosition() {
    if (isDragEnabled() && Dragging && !_input.OneFingerSwipeDelta().isNull())
        ComputeDragTargetDelta(_input.FormerSwipePointerPosition(), _input.SwipePointerPosition);
}

void CameraTouchInputHandler::onPinching() {
    const bool pinching = _input.PinchingWithTwoFingers;
    if (!pinching || !_input.PointerOverUI()) Zooming = pinching;
}

}
