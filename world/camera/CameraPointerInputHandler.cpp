#include "world/camera/CameraPointerInputHandler.h"

#include "engine/world/Camera.h"

namespace Quillmere {

CameraPointerInputHandler::CameraPointerInputHandler(const Settings& settings, const Camera& camera)
    : _settings(settings),
      _camera(camera),
      _dragPlane(Plane::through(settings.PositionVector, settings.DirectionVector1, settings.DirectionVector2)) {
    AddObservableOption(ObservableOptions::IsDragTargetDelta);
}

void CameraPointerInputHandler::ComputeDragTargetDelta(QVector2D formerPointerInput, QVector2D currentPointerInput) {
    if (!Dragging || !_settings.CameraDragEnabled) return;
    const auto former = _camera.rayThrough(formerPointerInput).meet(_dragPlane);
    const auto current = _camera.rayThrough(currentPointerInput).meet(_dragPlane);
    if (former && current) _tickDelta += *current - *former;
}

void CameraPointerInputHandler::SetZoomDelta(float delta, const ZoomSettings& settings) {
    _zoomDelta.unobserved() = settings.ZoomFactor * delta;
    _zoomTweenSpeed = settings.ZoomTweenSpeed;
    if (delta != 0) notifyObservers(ObservableOptions::ZoomDelta);
}

void CameraPointerInputHandler::DragByKeys(const QVector3D& way) {
    const bool held = !way.isNull();
    if (std::exchange(_draggedByKeys, held) != held) SetDragging(held);
    _tickDelta += way;
}

void CameraPointerInputHandler::SetDragging(bool dragging) {
    Dragging = dragging;
    _applyIntertina = !dragging;
}

void CameraPointerInputHandler::Tick() {
    handleInertina();
    applyTickDelta();
}

void CameraPointerInputHandler::handleInertina() {
    if (!_settings.InertinaEnabled || !_applyIntertina || _inertinaDragDelta.isNull()) return;
    _inertinaDragDelta *= _settings.InertinaFactor;
    if (_inertinaDragDelta.length() <= _settings.InertinaMagnitudeBorder)
        _inertinaDragDelta = {};
    else
        _tickDelta += _inertinaDragDelta;
}

void CameraPointerInputHandler::applyTickDelta() {
    _dragTargetDelta = std::exchange(_tickDelta, {});
    const float speed = (_inertinaDragDelta.length() + _dragTargetDelta.length()) / 2;
    _inertinaDragDelta = _dragTargetDelta.normalized() * speed;
    if (!_dragTargetDelta.isNull()) notifyObservers(ObservableOptions::IsDragTargetDelta);
}

}
