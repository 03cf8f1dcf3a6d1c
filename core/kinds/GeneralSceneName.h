#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace GeneralSceneNameNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(GeneralSceneName)

/// The scenes that belong to no town.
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
