#include "world/camera/ViewCameraHandler.h"

#include "state/towns/ViewRecords.h"

namespace Quillmere {

using Options = CameraPointerInputHandler::ObservableOptions;

ViewCameraHandler::ViewCameraHandler(const Parts& parts, CameraSaveData& saved, QString movementID, QString zoomID)
    : _parts(parts), _saved(saved), _movementID(std::move(movementID)), _zoomID(std::move(zoomID)) {}

void ViewCameraHandler::Initialize() {
    _parts.service.RegisterCameraHandler(*this);
    restore();
    observePointer();
    _parts.zoom.OnZoomChange.add(*this, [this] { OnCameraZoomChange(); });
    _parts.zoom.OnTargetZoomChange.add(this, &ViewCameraHandler::onTargetZoomChange);
    _parts.move.OnTargetPositionChange.add(this, &ViewCameraHandler::onTargetPositionChange);
}

void ViewCameraHandler::Dispose() {
    _parts.service.UnregisterCameraHandler(*this);
    _parts.blocking.RemoveBlockable(_movementID);
    _parts.blocking.RemoveBlockable(_zoomID);
}

void ViewCameraHandler::restore() {
    // The origin and a negative zoom mean that nothing was saved yet.
    if (!_saved.Position.isNull()) moveTo(allowed(_saved.Position));
    if (_saved.Zoom >= 0) _parts.zoom.ZoomTo(_saved.Zoom);
}

void ViewCameraHandler::observeZoom() {
    _parts.pointer.addObserver(Options::ZoomDelta, this, &ViewCameraHandler::onZoomDelta);
    _parts.pointer.Zooming.observe(this, &ViewCameraHandler::onZooming);
}

void ViewCameraHandler::observeDragging() {
    _parts.pointer.addObserver(Options::IsDragTargetDelta, this, &ViewCameraHandler::onDragTargetDelta);
    _parts.pointer.Dragging.observe(this, &ViewCameraHandler::onDragging);
}

void ViewCameraHandler::MoveTo(const QVector3D& position, float seconds, const QEasingCurve& ease) {
    if (seconds < 0) return;
    _parts.move.SetTweenSpeed(seconds);
    _parts.move.SetEaseMode(ease);
    moveTo(allowed(position));
    _parts.move.SetTweenSpeed(_parts.move.DefaultTweenSpeed());
    _parts.move.SetEaseMode(_parts.move.DefaultEaseMode());
}

void ViewCameraHandler::ZoomTo(float zoom, float seconds, const QEasingCurve& ease) {
    if (seconds < 0) return;
    _parts.zoom.SetTweenSpeed(seconds);
    _parts.zoom.SetEaseMode(ease);
    _parts.zoom.ZoomTo(zoom);
    _parts.zoom.SetTweenSpeed(_parts.zoom.DefaultTweenSpeed());
    _parts.zoom.SetEaseMode(_parts.zoom.DefaultEaseMode());
}

void ViewCameraHandler::onZoomDelta() {
    if (isZoomBlocked() || !_parts.pointer.Zooming) return;
    _parts.zoom.SetTweenSpeed(_parts.pointer.ZoomTweenSpeed());
    _parts.zoom.ZoomBy(_parts.pointer.ZoomDelta());
}

void ViewCameraHandler::onZooming() {
    if (!isZoomBlocked()) _parts.zoom.SetSnapToSoftBorder(!_parts.pointer.Zooming);
}

void ViewCameraHandler::onDragTargetDelta() {
    // The world moves with the finger, so the camera moves against it.
    if (!isMovementBlocked()) _parts.move.MoveBy(allowed(-_parts.pointer.DragTargetDelta()));
}

void ViewCameraHandler::onDragging() {
    if (isMovementBlocked()) return;
    const bool dragging = _parts.pointer.Dragging;
    _parts.move.SetSnapToSoftBorder(!dragging);
    _parts.move.SetBounceFormBorder(!dragging);
    if (dragging) _parts.move.CancelMoveTo();
}

void ViewCameraHandler::onTargetZoomChange() { _saved.Zoom = _parts.zoom.TargetZoom(); }

void ViewCameraHandler::onTargetPositionChange() {
    if (acceptTarget(TargetPosition())) _saved.Position = TargetPosition();
}

}
