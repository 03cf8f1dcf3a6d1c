#pragma once

#include "engine/scene/Component.h"
#include "engine/world/Camera.h"

namespace Quillmere {

/// The camera of a view, as its look draws it, in the axes of Qt Quick 3D.
class CameraRig : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QVector3D target READ target NOTIFY moved)
    Q_PROPERTY(float distance READ distance NOTIFY moved)
    /// Degrees below the horizon.
    Q_PROPERTY(float slope READ slope NOTIFY moved)
    Q_PROPERTY(float fieldOfView READ fieldOfView CONSTANT)
    Q_PROPERTY(QSizeF viewport READ viewport WRITE setViewport)
public:
    CameraRig();

    Camera& camera() { return _camera; }

    QVector3D target() const;
    float distance() const { return _camera.localPosition().length(); }
    float slope() const;
    float fieldOfView() const { return _camera.fieldOfView(); }
    QSizeF viewport() const { return _camera.viewport(); }
    void setViewport(QSizeF viewport) { _camera.setViewport(viewport); }

signals:
    void moved();

protected:
    INJECT(CameraRig)

private:
    Camera _camera;
};

}
