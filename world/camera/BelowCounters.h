#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class Camera;
class TownViewCameraHandler;

/// Tells how far the sign above a building must come down so that the counters at the upper edge of the screen don't
/// cover it. It comes down on the screen, which in the world is down and towards the camera.
class BelowCounters : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The height of the sign's top above the ground.
    Q_PROPERTY(float height MEMBER _height)
    /// In the axes of Qt Quick 3D.
    Q_PROPERTY(QVector3D shift MEMBER _shift NOTIFY changed)
public:
    void Construct(Camera& camera, const TownViewCameraHandler& view);

signals:
    void changed();

protected:
    INJECT(BelowCounters)
    void started() override { update(); }

private:
    void update();
    QVector3D neededShift() const;

    const Camera* _camera = nullptr;
    const TownViewCameraHandler* _view = nullptr;
    float _height = 12;
    QVector3D _shift;
};

}
