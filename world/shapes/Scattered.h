#pragma once

#include "world/shapes/SolidPart.h"

#include <QPointF>
#include <QVariantList>
#include <QVector2D>

#include <functional>

namespace Quillmere {

class Random;

/// Its parts `count` times, evenly but without order over an area, some larger, some lighter or darker by up to
/// `shade`. A seed always gives the same wood.
class Scattered : public Group {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int count MEMBER _count NOTIFY changed)
    Q_PROPERTY(QVector2D area MEMBER _area NOTIFY changed)
    Q_PROPERTY(int seed MEMBER _seed NOTIFY changed)
    Q_PROPERTY(float shade MEMBER _shade NOTIFY changed)
    /// Whether the area has bays and no corners, like what grows by itself.
    Q_PROPERTY(bool natural MEMBER _natural NOTIFY changed)
    /// The paths and waters of a layout. The parts that would stand there are left out.
    Q_PROPERTY(QVariantList ground MEMBER _ground NOTIFY changed)

protected:
    void build(Mesh& mesh, const QMatrix4x4& place) const override;

private:
    bool contains(const QVector3D& spot) const;

    int _count = 10, _seed = 1;
    float _shade = 0.12f;
    bool _natural = false;
    QVariantList _ground;
    QVector2D _area{10, 10};
};

/// Adds a plant at this place, unless it is taken, and turns, sizes and tints it at random. One that is left out uses
/// up its random numbers too, so that the others stay as they are.
void addPlant(Mesh& mesh, const Mesh& plant, QMatrix4x4 place, float shade, Random& random,
              const std::function<bool(QPointF)>& isTaken);

}
