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

InputHandler::InputHandler(const Settings& settings, const Frames& frames, const Input& input, const Camera& camera,
                           const Colliders& colliders, ScreenPositionsRepository& screenPositions)
    : _settings(settings),
      _frames(frames),
      _input(input),
      _camera(camera),
      _colliders(colliders),
      _screenPositions(screenPositions) {
    AddObservableOption(ObservableOptions::ObjectSelected);
}

void InputHandler::SelectSceneObject(QObject* object) {
    _selectedObject = object;
    notifyObservers(ObservableOptions::ObjectSelected);
}

void InputHandler::onSinglePointerPositionChange(QVector2D position) {
    _singlePointerPosition = position;
    _pointerOverUI = _input.isOverInterface(position);
}

void InputHandler::RememberPointerPosition(QVector2D position) {
    static const QString key = enumName(ScreenPositionKey::SinglePointerPosition);
    _screenPositions.AddPosition(key, position);
}

QObject* InputHandler::objectAt(QVector2D position) const { return _colliders.firstOn(_camera.rayThrough(position)); }

void InputHandler::PointerDown(QVector2D position) {
    _pointerOverUI = _input.pressWentToInterface();
    SelectionPointerDownPosition.unobserved() = position;
    notifyObservers(ObservableOptions::SelectionPointerDownPosition);

    _objectToCheckSelection = _pointerOverUI ? nullptr : objectAt(position);
    _checkSelection = _objectToCheckSelection.get();
    _currentSelectionCheckTimer = _settings.SinglePointerMaximalSelectionTime;
    _currentSelectionCheckDistance = 0;
    _frameOfPointerDown = _frames.time().number;
}

void InputHandler::MovePointer(QVector2D delta) {
    SinglePointerDelta = delta;
    // Movement in the frame of the press is not counted, for it may have happened before the press.
    if (_frames.time().number == _frameOfPointerDown) return;
    _currentSelectionCheckDistance += delta.length();
    if (_currentSelectionCheckDistance > _settings.SinglePointerMaximalSelectionDistance) CancelTap();
}

void InputHandler::Tick() {
    // After a slow frame it is unknown how long the button was held, and a tap must not get lost because of that.
    constexpr double longestFrame = 0.05;
    _currentSelectionCheckTimer -= float(std::min(_frames.time().seconds, longestFrame));
    if (_currentSelectionCheckTimer <= 0) CancelTap();
}

void InputHandler::PointerUp(QVector2D position) {
    SelectionPointerUpPosition.unobserved() = position;
    notifyObservers(ObservableOptions::SelectionPointerUpPosition);
    // In a slow frame the whole drag comes at once, and moves the pointer only after this.
    const float way = position.distanceToPoint(SelectionPointerDownPosition);
    if (way > _settings.SinglePointerMaximalSelectionDistance) CancelTap();

    // A tap on the ground must not count when a panel or popup has appeared there before the release.
    if (!std::exchange(_checkSelection, false) || _input.isOverInterface(position)) return;
    QObject* object = objectAt(position);
    if (!object || object != _objectToCheckSelection.get()) return;
    // A later tap on a selected building deselects it, which a double tap does not mean.
    constexpr double longestDoubleTap = 0.4;
    const double now = _frames.time().sinceStart, former = std::exchange(_timeOfTap, now);
    if (object != SelectedSceneObject() || now - former > longestDoubleTap) SelectSceneObject(object);
}

}
