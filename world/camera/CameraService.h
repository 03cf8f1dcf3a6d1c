#pragma once

#include "engine/events/Listener.h"

#include <QEasingCurve>
#include <QVector3D>

namespace Quillmere {

/// The interface to move the camera of a view. Calls with a negative duration are ignored.
class CameraHandler : public Listener {
public:
    virtual ~CameraHandler() = default;
    virtual void MoveTo(const QVector3D& position, float seconds, const QEasingCurve& ease) = 0;
    virtual void ZoomTo(float zoom, float seconds, const QEasingCurve& ease) = 0;
};

/// Gives services that belong to no view access to the camera of the view that was opened last.
class CameraService {
public:
    void RegisterCameraHandler(CameraHandler& handler) { _current = &handler; }
    void UnregisterCameraHandler(CameraHandler& handler) {
        if (_current == &handler) _current = nullptr;
    }

    void MoveTo(const QVector3D& position, float seconds, const QEasingCurve& ease) const {
        if (_current) _current->MoveTo(position, seconds, ease);
    }
    void ZoomTo(float zoom, float seconds, const QEasingCurve& ease) const {
        if (_current) _current->ZoomTo(zoom, seconds, ease);
    }

private:
    CameraHandler* _current = nullptr;
};

}
