#include "world/input/InputHandler.h"

#include "engine/data/EnumNames.h"
#include "engine/frame/Frames.h"
#include "engine/input/Input.h"
#include "engine/world/Camera.h"
#include "engine/world/Collider.h"
#include "ui/screen/ScreenPositionKey.h"
#include "ui/screen/ScreenPositionsRepository.h"

#include <algorithm>

namespace Quillmere {

InputHandler::InputHandler(const Settings& settings, const Services& services)
    : _settings(settings), _services(services) {
    AddObservableOption(ObservableOptions::ObjectSelected);
    addObserver(ObservableOptions::SelectionPointerDownPosition, this, &InputHandler::checkPointerDownPosition);
    addObserver(ObservableOptions::SelectionPointerUpPosition, this, &InputHandler::checkPointerUpPosition);
    addObserver(ObservableOptions::SinglePointerDelta, this, &InputHandler::checkPointerDelta);
}

double InputHandler::frameSeconds() const { return _services.frames.time().seconds; }

void InputHandler::SelectSceneObject(QObject* object) {
    _selectedObject = object;
    notifyObservers(ObservableOptions::ObjectSelected);
}

void InputHandler::pointerDown(QVector2D position) {
    SelectionPointerDownPosition.unobserved() = position;
    notifyObservers(ObservableOptions::SelectionPointerDownPosition);
}

void InputHandler::pointerUp(QVector2D position) {
    SelectionPointerUpPosition.unobserved() = position;
    notifyObservers(ObservableOptions::SelectionPointerUpPosition);
}

void InputHandler::onSinglePointerPositionChange(QVector2D position) {
    _singlePointerPosition = position;
    _pointerOverUI = input().isOverInterface(position);
}

void InputHandler::rememberPointerPosition(QVector2D position) {
    static const QString key = enumName(ScreenPositionKey::SinglePointerPosition);
    _services.screenPositions.AddPosition(key, position);
}

QObject* InputHandler::objectAt(QVector2D position) const {
    return _services.colliders.firstOn(_services.camera.rayThrough(position));
}

void InputHandler::checkPointerDownPosition() {
    if (input().pressWentToInterface()) return;
    QObject* object = objectAt(SelectionPointerDownPosition);
    if (!object) return;
    _objectToCheckSelection = object;
    _checkSelection = true;
    _currentSelectionCheckTimer = _settings.SinglePointerMaximalSelectionTime;
    _currentSelectionCheckDistance = 0;
    _frameOfPointerDown = _services.frames.time().number;
}

void InputHandler::checkPointerDelta() {
    // In the frame in which it came down the pointer may still have been on its way.
    if (!_checkSelection || _services.frames.time().number == _frameOfPointerDown) return;
    _currentSelectionCheckDistance += SinglePointerDelta.get().length();
    checkSelectionStillValid();
}

void InputHandler::checkSelectionTime() {
    if (!_checkSelection) return;
    // A frame that took long says nothing of how long the button was held: the game must not swallow a tap over it.
    const double longestFrame = 0.05;
    _currentSelectionCheckTimer -= float(std::min(frameSeconds(), longestFrame));
    checkSelectionStillValid();
}

void InputHandler::checkSelectionStillValid() {
    _checkSelection = _currentSelectionCheckTimer > 0 &&
                      _currentSelectionCheckDistance <= _settings.SinglePointerMaximalSelectionDistance;
}

void InputHandler::checkPointerUpPosition() {
    if (!std::exchange(_checkSelection, false)) return;
    QObject* object = objectAt(SelectionPointerUpPosition);
    if (object && object == _objectToCheckSelection.get()) SelectSceneObject(object);
}

}
