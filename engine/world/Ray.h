#pragma once

#include <QVector3D>

#include <optional>

namespace Quillmere {

/// A flat surface without end.
struct Plane {
    QVector3D normal;
    float distance; ///< of the origin, along the normal

    static Plane through(QVector3D a, QVector3D b, QVector3D c) {
        const QVector3D normal = QVector3D::crossProduct(b - a, c - a).normalized();
        return {normal, -QVector3D::dotProduct(normal, a)};
    }
};

/// A line from one point into one direction.
struct Ray {
    QVector3D origin, direction;

    QVector3D at(float distance) const { return origin + direction * distance; }

    /// None when it runs along the plane or away from it.
    std::optional<QVector3D> meet(const Plane& plane) const {
        const float approach = -QVector3D::dotProduct(plane.normal, direction);
        const float distance = (QVector3D::dotProduct(plane.normal, origin) + plane.distance) / approach;
        if (qFuzzyIsNull(approach) || distance <= 0) return std::nullopt;
        return at(distance);
    }
};

}
