#include "engine/world/Camera.h"

#include <QtMath>

namespace Quillmere {

Camera::Frame Camera::frame() const {
    const QVector3D forward = -_localPosition.normalized();
    const QVector3D right = QVector3D::crossProduct({0, 1, 0}, forward).normalized();
    const float aspect = float(_viewport.width() / _viewport.height());
    const float halfWidth = std::tan(qDegreesToRadians(20.f)) * std::max(aspect, 9 / 16.f);
    const float halfHeight = halfWidth / aspect;
    return {right * halfWidth, QVector3D::crossProduct(forward, right) * halfHeight, forward};
}

std::optional<QVector2D> Camera::screenPositionOf(const QVector3D& place) const {
    const auto [right, up, forward] = frame();
    const QVector3D way = place - position();
    const float depth = QVector3D::dotProduct(way, forward);
    if (depth <= 0) return std::nullopt;
    const float x = QVector3D::dotProduct(way, right) / right.lengthSquared() / depth;
    const float y = QVector3D::dotProduct(way, up) / up.lengthSquared() / depth;
    return QVector2D((1 + x) / 2 * float(_viewport.width()), (1 - y) / 2 * float(_viewport.height()));
}

Ray Camera::rayThrough(QVector2D screenPosition) const {
    const auto [right, up, forward] = frame();
    const float x = screenPosition.x() / float(_viewport.width()) * 2 - 1;
    const float y = 1 - screenPosition.y() / float(_viewport.height()) * 2;
    return {position(), (forward + right * x + up * y).normalized()};
}

}
