#include "world/camera/BelowCounters.h"

#include "engine/world/Axes.h"
#include "engine/world/Camera.h"
#include "world/camera/TownViewCameraHandler.h"

namespace Quillmere {

void BelowCounters::Construct(Camera& camera, const TownViewCameraHandler& view) {
    _camera = &camera;
    _view = &view;
    camera.changed.add(this, &BelowCounters::update);
}

void BelowCounters::update() {
    const QVector3D needed = neededShift();
    if (std::exchange(_shift, needed) != needed) emit changed();
}

QVector3D BelowCounters::neededShift() const {
    const QVector3D top = worldPositionOf(*object()) + QVector3D(0, _height, 0);
    const QVector3D back = _camera->localPosition().normalized();
    const QVector3D down(0, back.z(), -back.y());
    const auto from = _camera->screenPositionOf(top), to = _camera->screenPositionOf(top + down);
    if (!from || !to) return {};
    const float missing = _view->FreeViewTop() * float(_camera->viewport().height()) - from->y();
    // A sign never leaves its building: it follows it out of sight.
    return acrossAxes(down * std::clamp(missing / (to->y() - from->y()), 0.f, _height));
}

}
