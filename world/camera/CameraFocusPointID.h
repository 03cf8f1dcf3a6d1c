#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace CameraFocusPointIDNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(CameraFocusPointID)

/// Places of a town that the tutorial shows.
enum class CameraFocusPointID {
    Producer = 0,
    FarmMillTutorial = 1,
    TownZoomOut = 2,
    TownOverview = 3,
    WoodcutterSawmillTutorial = 4,
    WoodcutterTutorial = 5,
};
Q_ENUM_NS(CameraFocusPointID)
}
}
