#include "engine/world/Collider.h"

#include "engine/world/Axes.h"

#include <QQuaternion>

#include <algorithm>
#include <limits>

namespace Quillmere {

void Collider::enabled() { _colliders->_all.push_back(this); }

void Collider::disabled() { std::erase(_colliders->_all, this); }

std::optional<float> Collider::distanceOn(const Ray& ray) const {
    // Qt's nodes have no public class.
    const auto place = object()->property("scenePosition").value<QVector3D>();
    const auto turn = object()->property("sceneRotation").value<QQuaternion>().conjugated();
    const auto scale = object()->property("sceneScale").value<QVector3D>();
    const QVector3D origin = turn.rotatedVector(acrossAxes(ray.origin) - place) / scale;
    const QVector3D direction = turn.rotatedVector(acrossAxes(ray.direction)) / scale;

    const QVector3D low(-_size.x() / 2, 0, -_size.z() / 2);
    const QVector3D high(_size.x() / 2, _size.y(), _size.z() / 2);
    float enter = 0, leave = std::numeric_limits<float>::max();
    for (int axis = 0; axis < 3; ++axis) {
        const float a = (low[axis] - origin[axis]) / direction[axis];
        const float b = (high[axis] - origin[axis]) / direction[axis];
        enter = std::max(enter, std::min(a, b));
        leave = std::min(leave, std::max(a, b));
    }
    if (enter > leave) return std::nullopt;
    return enter;
}

QObject* Colliders::firstOn(const Ray& ray) const {
    QObject* first = nullptr;
    float nearest = std::numeric_limits<float>::max();
    for (const Collider* collider : _all)
        if (const auto distance = collider->distanceOn(ray); distance && *distance < nearest) {
            nearest = *distance;
            first = collider->target();
        }
    return first;
}

}
