#pragma once

#include "engine/events/Event.h"
#include "engine/world/Ray.h"

#include <QSizeF>
#include <QVector2D>

namespace Quillmere {

/// Looks at a point of the world, in perspective. Knows where on screen a place is, and what lies under the finger. A
/// window that is narrower than 9:16, as on most phones, shows as much of the width as one of 9:16.
class Camera {
public:
    const QVector3D& lookAtTarget() const { return _lookAtTarget; }
    void setLookAtTarget(const QVector3D& target) { set(_lookAtTarget, target); }

    /// The camera's position relative to the point that it looks at.
    const QVector3D& localPosition() const { return _localPosition; }
    void setLocalPosition(const QVector3D& position) { set(_localPosition, position); }

    QVector3D position() const { return _lookAtTarget + _localPosition; }

    /// The size of the picture in device-independent pixels.
    QSizeF viewport() const { return _viewport; }
    void setViewport(QSizeF viewport) { set(_viewport, viewport); }

    /// No value for places behind the camera.
    std::optional<QVector2D> screenPositionOf(const QVector3D& place) const;
    Ray rayThrough(QVector2D screenPosition) const;

    Event<> changed;

private:
    struct Frame {
        QVector3D right, up, forward;
    };
    /// The camera's axes. Right and up are scaled to half the width and height of the picture at distance 1.
    Frame frame() const;

    template<class T>
    void set(T& member, const T& value) {
        if (member == value) return;
        member = value;
        changed();
    }

    QVector3D _lookAtTarget;
    QVector3D _localPosition{0, 60, -54};
    QSizeF _viewport{1280, 720};
};

}
