#include "world/camera/CameraRig.h"

#include "engine/world/Axes.h"

#include <QtMath>

namespace Quillmere {

void CameraRig::Construct(Camera& camera) {
    _camera = &camera;
    camera.changed.add(this, &CameraRig::update);
    connect(this, &CameraRig::resized, this, &CameraRig::resize);
    resize();
    update();
}

void CameraRig::resize() {
    if (!_viewport.isEmpty()) _camera->setViewport(_viewport);
}

void CameraRig::update() {
    const QVector3D& position = _camera->localPosition();
    _target = acrossAxes(_camera->lookAtTarget());
    _distance = position.length();
    _slant = qRadiansToDegrees(std::atan2(position.y(), -position.z()));
    emit moved();
}

}
