#pragma once

#include "engine/scene/Component.h"
#include "engine/world/Camera.h"

namespace Quillmere {

/// Provides the view's camera to the look of the world, in the axes of Qt Quick 3D.
class CameraRig : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QVector3D target MEMBER _target NOTIFY moved)
    Q_PROPERTY(float distance MEMBER _distance NOTIFY moved)
    /// The angle in degrees by which the camera looks down.
    Q_PROPERTY(float slant MEMBER _slant NOTIFY moved)
    /// The size of the picture, which the look tells.
    Q_PROPERTY(QSizeF viewport MEMBER _viewport NOTIFY resized)
public:
    void Construct(Camera& camera);

signals:
    void moved();
    void resized();

protected:
    INJECT(CameraRig)

private:
    void resize();
    void update();

    Camera* _camera = nullptr;
    QVector3D _target;
    float _distance = 80;
    float _slant = 48;
    QSizeF _viewport;
};

}
