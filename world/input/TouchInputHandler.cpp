#include "world/input/TouchInputHandler.h"

#include "engine/input/Input.h"
#include "world/input/InputHandler.h"

#include <algorithm>

namespace Quillmere {

TouchInputHandler::TouchInputHandler(const Settings& settings, const Input& input, InputHandler& pointer)
    : _settings(settings), _input(input), _pointer(pointer) {
    AddObservableOption(ObservableOptions::TwoFingerPinchMagnitudeDelta);
}

void TouchInputHandler::Tick() {
    const auto& touches = _input.touches();
    for (const Touch& touch : touches)
        _pointer.onSinglePointerPositionChange(touch.position);
    if (touches.size() > 1) _pointer.CancelTap();
    if (touches.size() != 1) return;
    if (touches[0].phase == Touch::Phase::Ended)
        _pointer.PointerUp(touches[0].position);
    else if (touches[0].phase == Touch::Phase::Began)
        _pointer.PointerDown(touches[0].start);
}

bool TouchInputHandler::MovesWorld() const { return std::ranges::all_of(_input.touches(), &Touch::dragsWorld); }

void TouchInputHandler::LateTick() {
    checkTouchCount();
    checkOneFingerSwipe();
    checkTwoFingersPinch();
    if (SwipingWithOneFinger) swipe();
    if (PinchingWithTwoFingers) pinch();
}

void TouchInputHandler::checkTouchCount() {
    const std::size_t count = _input.touches().size();
    const std::size_t formerCount = std::exchange(_formerTouchCount, count);
    if (count == formerCount) return;
    if (formerCount == 2) {
        _checkingTwoFingersPinch = false;
        PinchingWithTwoFingers = false;
    } else if (formerCount == 1) {
        _checkingOneFingerSwipe = false;
        _oneFingerSwipeDelta = {};
        SwipingWithOneFinger = false;
    }
    rememberStartPositions();
    _checkingOneFingerSwipe = count == 1;
    _checkingTwoFingersPinch = count == 2;
    if (count == 2) _twoFingersStartDistance = _touchStartPositions[0].distanceToPoint(_touchStartPositions[1]);
}

void TouchInputHandler::rememberStartPositions() {
    for (const Touch& touch : _input.touches())
        if (touch.phase == Touch::Phase::Began) {
            _touchStartPositions[touch.index] = touch.position;
            _pointer.RememberPointerPosition(touch.position);
        }
}

void TouchInputHandler::checkOneFingerSwipe() {
    if (!_checkingOneFingerSwipe) return;
    const QVector2D position = _input.touches()[0].position;
    if (position.distanceToPoint(_touchStartPositions[0]) < _settings.OneFingerTouchToSwipeThreshold) return;
    _checkingOneFingerSwipe = false;
    SwipingWithOneFinger = true;
    _formerSwipePointerPosition = position;
    SwipePointerPosition = position;
    _oneFingerSwipeDelta = {};
}

void TouchInputHandler::checkTwoFingersPinch() {
    if (!_checkingTwoFingersPinch) return;
    const auto& touches = _input.touches();
    const float distance = touches[0].position.distanceToPoint(touches[1].position);
    if (std::abs(distance - _twoFingersStartDistance) < _settings.TwoFingersTouchToPinchThreshold) return;
    _checkingTwoFingersPinch = false;
    PinchingWithTwoFingers = true;
    setPinchDelta(0);
    _previousTwoFingerDistance = _touchStartPositions[0] - _touchStartPositions[1];
}

void TouchInputHandler::swipe() {
    const Touch& touch = _input.touches()[0];
    if (touch.movement.isNull()) {
        // A frame without movement does not end the swipe, for the glide afterwards takes the speed of the last
        // movement.
        if (touch.phase == Touch::Phase::Ended) SwipingWithOneFinger = false;
        return;
    }
    _oneFingerSwipeDelta = touch.movement;
    _pointer.MovePointer(touch.movement);
    _formerSwipePointerPosition = SwipePointerPosition;
    SwipePointerPosition = touch.position;
}

void TouchInputHandler::pinch() {
    const auto& touches = _input.touches();
    const QVector2D distance = touches[0].position - touches[1].position;
    setPinchDelta(std::exchange(_previousTwoFingerDistance, distance).length() - distance.length());
}

void TouchInputHandler::setPinchDelta(float delta) {
    _twoFingerPinchMagnitudeDelta = delta;
    notifyObservers(ObservableOptions::TwoFingerPinchMagnitudeDelta);
}

}
