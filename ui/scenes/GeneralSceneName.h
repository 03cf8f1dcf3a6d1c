#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace GeneralSceneNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(GeneralSceneName)

/// The scenes that are not named by a town's layout.
enum class GeneralSceneName {
    Undefinied = 0,
    RegionView = 1,
    TownView = 2,
    MainRegion = 3,
    Restart = 4,
};
Q_ENUM_NS(GeneralSceneName)
}
}
