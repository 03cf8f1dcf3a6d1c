#include "world/input/MouseInputHandler.h"

#include "engine/frame/Frames.h"
#include "engine/input/Input.h"
#include "world/input/InputHandler.h"

namespace Quillmere {

MouseInputHandler::MouseInputHandler(const Settings& settings, const Input& input, InputHandler& pointer)
    : _settings(settings), _input(input), _pointer(pointer), _formerMousePosition(input.mousePosition()) {
    MousePosition = _formerMousePosition;
}

bool MouseInputHandler::ZoomsWorld() const {
    return _buttonZoomDelta != 0 || !_input.isOverInterface(_input.mousePosition());
}

bool MouseInputHandler::DragsWorld() const { return !_input.pressWentToInterface(); }

void MouseInputHandler::Tick() {
    if (_input.mouseButtons().isHeld(selectionButton().button)) _pointer.Tick();
}

void MouseInputHandler::LateTick() {
    turnWheel();
    for (Button& button : _buttons)
        checkButton(button);
    movePointer();
}

void MouseInputHandler::turnWheel() {
    const float delta = _input.wheel() + _buttonZoomDelta;
    if (delta != 0) {
        MouseWheelScrolling = true;
        _scrollingCountdown = _settings.ScollingCancelTime;
    }
    // The observers are notified of each step, even if it equals that of the last frame.
    const float former = std::exchange(MouseWheelDelta.unobserved(), delta);
    if (delta != 0 || former != 0) notifyObservers(ObservableOptions::MouseWheelScrollDelta);
}

void MouseInputHandler::checkButton(Button& button) {
    const QVector2D position = _input.mousePosition();
    const bool selects = &button == &selectionButton();
    if (_input.mouseButtons().wentDown(button.button)) {
        button.checkDragging = true;
        button.downPosition = position;
        if (selects) _pointer.PointerDown(_input.mouseStart());
    }
    if (_input.mouseButtons().wentUp(button.button)) {
        // In a slow frame the button may have gone down again, for the next click or drag.
        button.checkDragging = _input.mouseButtons().isHeld(button.button);
        button.dragging = false;
        if (selects && !button.checkDragging) _pointer.PointerUp(_input.mouseEnd());
    }
    if (button.checkDragging && position.distanceToPoint(button.downPosition) >= _settings.DragThreshold) {
        button.checkDragging = false;
        button.dragging = true;
    }
}

void MouseInputHandler::movePointer() {
    const QVector2D position = _input.mousePosition();
    if (position == MousePosition) return;
    _formerMousePosition = MousePosition;
    _mousePositionDelta = position - _formerMousePosition;
    _pointer.RememberPointerPosition(position);
    _pointer.onSinglePointerPositionChange(position);
    _pointer.MovePointer(_mousePositionDelta);
    MousePosition = position;
}

void MouseInputHandler::FixedTick() {
    if (_scrollingCountdown > 0)
        _scrollingCountdown -= Frames::fixedStep;
    else
        MouseWheelScrolling = false;
}

}
