/*
 * Numbers the town scenes by setting and registers them for QML. Island layouts are their layout
 * number plus 100.
 */
#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace TownContentSceneNameNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(TownContentSceneName)

/// The scenes of towns. Several towns can share one.
enum class TownContentSceneName {
    Undefinied = 0,
    GrasSettingTownLayout1 = 1,
    GrasSettingTownLayout2 = 2,
    GrasSettingTownLayout3 = 3,
    GrasSettingTownLayout4 = 4,
    GrasSettingTownLayout5 = 5,
    GrasSettingTownLayout6 = 6,
    GrasSettingTownLayoutBoss = 7,
    IslandSettingTownLayout1 = 101,
    IslandSettingTownLayout2 = 102,
    IslandSettingTownLayout3 = 103,
    IslandSettingTownLayout4 = 104,
    IslandSettingTownLayout5 = 105,
    IslandSettingTownLayout6 = 106,
    // Not the 107 that the Gras boss scene's 7 would suggest, so boss scenes need to be compared
    // by name.
    IslandSettingTownLayoutBoss = 190,
    // Zero already means Undefinied, so this layout's number does not follow its name.
    GrasSettingTownLayout0 = 10001,
};
Q_ENUM_NS(TownContentSceneName)
}
}
