#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace RegionBlockableIDNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(RegionBlockableID)

/// The controls and gestures that can be blocked on the map of the kingdom.
enum class RegionBlockableID {
    RegionCameraMove = 0,
    RegionCameraZoom = 1,
};
Q_ENUM_NS(RegionBlockableID)
}
}
