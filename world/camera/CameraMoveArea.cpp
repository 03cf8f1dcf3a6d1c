#include "world/camera/CameraMoveArea.h"

#include <algorithm>
#include <cmath>

namespace Quillmere {

CameraRectangularMoveArea::CameraRectangularMoveArea(const Settings& settings)
    : _settings(settings),
      _forward(QVector3D(settings.DirectionVector.x(), settings.Center.y(), settings.DirectionVector.z()).normalized()),
      _right(QVector3D::crossProduct({0, 1, 0}, _forward).normalized()) {}

/// The coordinates of a position along the width and the length of the area.
QVector2D CameraRectangularMoveArea::projectionOf(const QVector3D& position) const {
    const QVector3D way = position - _settings.Center;
    return {QVector3D::dotProduct(way, _right), QVector3D::dotProduct(way, _forward)};
}

QVector3D CameraRectangularMoveArea::groundPositionOf(const QVector3D& position) const {
    return {position.x(), _settings.Center.y(), position.z()};
}

bool CameraRectangularMoveArea::DoesAreaContainPosition(const QVector3D& position) const {
    const QVector2D way = projectionOf(groundPositionOf(position));
    return std::abs(way.x()) <= _settings.Size.x() / 2 && std::abs(way.y()) <= _settings.Size.y() / 2;
}

QVector3D CameraRectangularMoveArea::borderToPoint(const QVector3D& position) const {
    const QVector2D way = projectionOf(position);
    const float aside = std::abs(way.x()) - _settings.Size.x() / 2;
    const float ahead = std::abs(way.y()) - _settings.Size.y() / 2;
    const QVector3D right = _right * (way.x() > 0 ? 1 : -1);
    const QVector3D forward = _forward * (way.y() > 0 ? 1 : -1);
    if (aside > 0 || ahead > 0) return forward * std::max(ahead, 0.f) + right * std::max(aside, 0.f);
    return aside > ahead ? right * aside : forward * ahead;
}

float CameraRectangularMoveArea::DistanceToBorder(const QVector3D& position) const {
    return borderToPoint(groundPositionOf(position)).length();
}

QVector3D CameraRectangularMoveArea::NextBorderPosition(const QVector3D& position) const {
    const QVector3D border = groundPositionOf(position) - borderToPoint(position);
    return {border.x(), position.y(), border.z()};
}

QVector3D CameraRectangularMoveArea::GetInnerNormalOfNextBorderPosition(const QVector3D& position) const {
    const QVector2D way = projectionOf(position);
    if (std::abs(way.x()) > std::abs(way.y())) return way.x() < 0 ? _forward : -_forward;
    return way.y() < 0 ? _right : -_right;
}

}
