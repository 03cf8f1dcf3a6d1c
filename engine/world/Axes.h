#pragma once

#include <QObject>
#include <QVariant>
#include <QVector3D>

namespace Quillmere {

/// The game counts z up the map, Qt Quick 3D towards the viewer. This leads from either to the other.
inline QVector3D acrossAxes(QVector3D place) { return {place.x(), place.y(), -place.z()}; }

/// Where a node stands in the world. Qt's nodes have no public class.
inline QVector3D worldPositionOf(const QObject& node) {
    return acrossAxes(node.property("scenePosition").value<QVector3D>());
}

}
