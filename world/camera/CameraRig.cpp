#include "world/camera/CameraRig.h"

#include "engine/world/Axes.h"

#include <QtMath>

namespace Quillmere {

CameraRig::CameraRig() {
    _camera.changed.add(*this, [this] { emit moved(); });
}

QVector3D CameraRig::target() const { return acrossAxes(_camera.lookAtTarget()); }

float CameraRig::slope() const {
    const QVector3D& position = _camera.localPosition();
    return qRadiansToDegrees(std::atan2(position.y(), -position.z()));
}

}
