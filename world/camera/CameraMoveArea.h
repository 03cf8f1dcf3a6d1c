#pragma once

#include <QVector2D>
#include <QVector3D>

namespace Quillmere {

/// The area in which the point that the camera looks at may lie.
class ICameraMoveArea {
public:
    virtual ~ICameraMoveArea() = default;
    virtual bool DoesAreaContainPosition(const QVector3D& position) const = 0;
    virtual float DistanceToBorder(const QVector3D& position) const = 0;
    virtual QVector3D NextBorderPosition(const QVector3D& position) const = 0;
    /// The direction along the nearest border.
    virtual QVector3D GetInnerNormalOfNextBorderPosition(const QVector3D& position) const = 0;
};

/// A rectangle on the ground.
class CameraRectangularMoveArea : public ICameraMoveArea {
public:
    struct Settings {
        QVector3D Center{0, 0, 0};
        QVector3D DirectionVector{0, 0, 1}; ///< along its length
        QVector2D Size{300, 300};           ///< width and length
    };

    explicit CameraRectangularMoveArea(const Settings& settings);

    bool DoesAreaContainPosition(const QVector3D& position) const override;
    float DistanceToBorder(const QVector3D& position) const override;
    QVector3D NextBorderPosition(const QVector3D& position) const override;
    QVector3D GetInnerNormalOfNextBorderPosition(const QVector3D& position) const override;

    QVector3D Center() const { return _settings.Center; }
    /// From the centre to the borders.
    QVector3D AreaUpVector() const { return _forward * _settings.Size.y() / 2; }
    QVector3D AreaRightVector() const { return _right * _settings.Size.x() / 2; }

private:
    QVector2D projectionOf(const QVector3D& position) const;
    QVector3D groundPositionOf(const QVector3D& position) const;
    QVector3D borderToPoint(const QVector3D& position) const;

    const Settings _settings;
    const QVector3D _forward;
    const QVector3D _right;
};

}
