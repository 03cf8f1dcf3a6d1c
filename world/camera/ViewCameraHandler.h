#pragma once

#include "core/blocking/BlockableService.h"
#include "world/camera/CameraMoveHandler.h"
#include "world/camera/CameraPointerInputHandler.h"
#include "world/camera/CameraService.h"
#include "world/camera/CameraZoomHandler.h"

namespace Quillmere {

struct CameraSaveData;

/// Lets the player and the game move the camera of a view, and saves its position. The tutorial may block moving and
/// zooming.
class ViewCameraHandler : public CameraHandler {
public:
    /// The parts of every view's camera.
    struct Parts {
        Parts(CameraPointerInputHandler& pointer, CameraZoomHandler& zoom, CameraMoveHandler& move,
              CameraService& service, BlockableService& blocking)
            : pointer(pointer), zoom(zoom), move(move), service(service), blocking(blocking) {}

        CameraPointerInputHandler& pointer;
        CameraZoomHandler& zoom;
        CameraMoveHandler& move;
        CameraService& service;
        BlockableService& blocking;
    };

    void Initialize();
    void Dispose();

    void MoveTo(const QVector3D& position, float seconds, const QEasingCurve& ease) override;
    void ZoomTo(float zoom, float seconds, const QEasingCurve& ease) override;

    float CurrentCameraZoom() const { return _parts.zoom.CurrentZoom(); }
    const QVector3D& TargetPosition() const { return _parts.move.TargetPosition(); }

    void SetMoveArea(ICameraMoveArea* area) { _parts.move.SetMoveArea(area); }

    Event<> OnCameraZoomChange;

protected:
    ViewCameraHandler(const Parts& parts, CameraSaveData& saved, QString movementID, QString zoomID);

    /// Decides when the player may begin to use the camera.
    virtual void observePointer() = 0;
    void observeZoom();
    void observeDragging();

    /// Restricts a position or movement to the directions in which this view's camera may move.
    virtual QVector3D allowed(const QVector3D& place) const { return place; }
    /// Called for every new target. Returns false when it has refused the target and moved the camera elsewhere.
    virtual bool acceptTarget(const QVector3D& /*position*/) { return true; }

    void moveTo(const QVector3D& position) { _parts.move.MoveTo(position); }
    float distanceAtTargetZoom() const {
        return _parts.zoom.CalcualteCameraLocalPosition(_parts.zoom.TargetZoom()).length();
    }

private:
    void restore();
    void onZoomDelta();
    void onZooming();
    void onDragTargetDelta();
    void onDragging();
    void onTargetZoomChange();
    void onTargetPositionChange();
    bool isMovementBlocked() const { return _parts.blocking.IsBlockableIDBlocked(_movementID); }
    bool isZoomBlocked() const { return _parts.blocking.IsBlockableIDBlocked(_zoomID); }

    const Parts _parts;
    CameraSaveData& _saved;
    const QString _movementID;
    const QString _zoomID;
};

}
