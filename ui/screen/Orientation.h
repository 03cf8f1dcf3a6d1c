#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace OrientationNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(Orientation)

/// The orientation of the device, or of the window's shape.
enum class Orientation {
    Unset = -1,
    Landscape = 0,
    Portrait = 1,
};
Q_ENUM_NS(Orientation)
}
}
