#include "world/input/MouseInputHandler.h"

#include "engine/frame/Frames.h"
#include "engine/input/Input.h"

namespace Quillmere {

MouseInputHandler::MouseInputHandler(const Settings& settings, const Services& services)
    : InputHandler(settings, services), _settings(settings) {
    MousePosition = input().mousePosition();
    _formerMousePosition = MousePosition;
}

void MouseInputHandler::LateTick() {
    turnWheel();
    for (Button& button : _buttons)
        checkButton(button, &button == &_buttons[int(_settings.SelectionMouseButton)]);
    for (Button& button : _buttons)
        if (button.checkDragging &&
            input().mousePosition().distanceToPoint(button.downPosition) >= _settings.DragThreshold) {
            button.checkDragging = false;
            button.dragging = true;
        }
    movePointer();
}

void MouseInputHandler::turnWheel() {
    const float delta = input().wheel() + _buttonZoomDelta;
    if (delta != 0) {
        MouseWheelScrolling = true;
        _scrollingCountdown = _settings.ScollingCancelTime;
    }
    // Equal steps in consecutive frames each count.
    const float former = std::exchange(MouseWheelDelta.unobserved(), delta);
    if (delta != 0 || former != 0) notifyObservers(ObservableOptions::MouseWheelScrollDelta);
}

void MouseInputHandler::checkButton(Button& button, bool selects) {
    const QVector2D position = input().mousePosition();
    if (input().mouseButtons().wentDown(button.button)) {
        button.checkDragging = true;
        button.downPosition = position;
        if (selects) pointerDown(position);
    }
    if (input().mouseButtons().wentUp(button.button)) {
        button.checkDragging = false;
        button.dragging = false;
        if (selects) pointerUp(position);
    }
}

void MouseInputHandler::movePointer() {
    const QVector2D position = input().mousePosition();
    if (position == MousePosition) return;
    _formerMousePosition = MousePosition;
    _mousePositionDelta = position - _formerMousePosition;
    rememberPointerPosition(position);
    onSinglePointerPositionChange(position);
    SinglePointerDelta = _mousePositionDelta;
    MousePosition = position;
}

void MouseInputHandler::FixedTick() {
    if (_scrollingCountdown > 0)
        _scrollingCountdown -= Frames::fixedStep;
    else
        MouseWheelScrolling = false;
}

}
