#pragma once

#include <QObject>
#include <QVariant>
#include <QVector3D>

namespace Quillmere {

/// In the game z grows up the map, in Qt Quick 3D towards the viewer. This converts in both directions.
inline QVector3D acrossAxes(QVector3D place) { return {place.x(), place.y(), -place.z()}; }

/// The position of a node in the world. It is read by the property's name, for Qt's nodes have no public class.
inline QVector3D worldPositionOf(const QObject& node) {
    return acrossAxes(node.property("scenePosition").value<QVector3D>());
}

}
