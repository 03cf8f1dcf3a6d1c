#pragma once

#include <QVector3D>

namespace Quillmere {

/// The game counts z up the map, Qt Quick 3D towards the viewer. This leads from either to the other.
inline QVector3D acrossAxes(QVector3D place) { return {place.x(), place.y(), -place.z()}; }

}
