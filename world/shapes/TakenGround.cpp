/*
 * Remembers which ground is occupied, so that a spot can be tested against it. Paths and rivers
 * become rows of overlapping discs, ponds become polygons and other things one disc per place.
 */
#include "world/shapes/TakenGround.h"

#include "engine/world/SmoothPath.h"

#include <algorithm>

namespace Quillmere {

namespace {

QPointF pointOf(const QVariant& place) {
    const QVariantList numbers = place.toList();
    return {numbers.value(0).toDouble(), numbers.value(1).toDouble()};
}

}

TakenGround::TakenGround(const QVariantList& ground, const QVariantList& things) {
    for (const QVariant& thing : ground)
        takeLine(thing.toMap());
    for (const QVariant& thing : things)
        takePlaces(thing.toMap());
}

bool TakenGround::contains(QPointF spot) const {
    const auto isNear = [&](const Disc& disc) {
        // Compares squares, which saves the root. A spot exactly on the rim is free.
        const QPointF way = disc.middle - spot;
        return QPointF::dotProduct(way, way) < disc.radius * disc.radius;
    };
    return std::ranges::any_of(_discs, isNear) ||
           std::ranges::any_of(_waters, [&](auto& water) { return water.containsPoint(spot, Qt::OddEvenFill); });
}

/// A path or river has a width; the line of a pond is its bank.
void TakenGround::takeLine(const QVariantMap& thing) {
    const auto numbers = thing["points"].value<QList<qreal>>();
    std::vector<QVector3D> corners;
    for (int i = 0; i + 1 < numbers.size(); i += 2)
        corners.emplace_back(numbers[i], 0, numbers[i + 1]);
    const double width = thing["width"].toDouble();
    if (width > 0) {
        const SmoothPath path(corners);
        // Half the width and 3 metres of margin. Width 2 gives discs of radius 4 every 2 metres,
        // which on a straight line still reach 3.87 metres midway between two centres.
        const double radius = width / 2 + 3;
        for (float way = 0; way < path.length(); way += float(radius) / 2)
            _discs.push_back({{path.at(way).x(), path.at(way).z()}, radius});
        return;
    }
    QPolygonF bank;
    // Moves the bank a tenth outwards from the pond's origin, before the pond is moved to its
    // places.
    for (const QVector3D& corner : smoothLine(corners, 4, true))
        bank << QPointF(corner.x(), corner.z()) * 1.1;
    for (const QVariant& place : thing["places"].toList())
        _waters.push_back(bank.translated(pointOf(place)));
}

void TakenGround::takePlaces(const QVariantMap& thing) {
    constexpr double room = 6;
    // Things of this kind leave their ground free.
    if (thing["solid"] == "Wood") return;
    for (const QVariant& place : thing["places"].toList())
        _discs.push_back({pointOf(place), room});
}

}
