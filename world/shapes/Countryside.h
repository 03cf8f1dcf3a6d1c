#pragma once

#include "world/shapes/SolidPart.h"

#include <QPolygonF>
#include <QVariantMap>
#include <QVector2D>

namespace Quillmere {

/// Its parts in groves over the whole area, with glades between the groves. Nothing grows in the `clearing` in the
/// middle, on the paths and waters of a layout, and beside what stands there. Scattered is for small areas: to spread
/// its parts evenly it compares each with all others, which would take too long for the thousands here.
class Countryside : public Group {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QRectF area MEMBER _area NOTIFY changed)
    /// The width and depth of an oval.
    Q_PROPERTY(QVector2D clearing MEMBER _clearing NOTIFY changed)
    /// The layout, as SceneLayout reads it.
    Q_PROPERTY(QVariantMap plan MEMBER _plan NOTIFY changed)
    /// The distance between two plants of a grove.
    Q_PROPERTY(float spacing MEMBER _spacing NOTIFY changed)
    /// How much of the area the groves cover, from 0 to 1.
    Q_PROPERTY(float cover MEMBER _cover NOTIFY changed)
    Q_PROPERTY(int seed MEMBER _seed NOTIFY changed)

protected:
    void build(Mesh& mesh, const QMatrix4x4& place) const override;

private:
    QRectF _area;
    QVector2D _clearing;
    QVariantMap _plan;
    float _spacing = 6, _cover = 0.5f;
    int _seed = 1;
};

}
