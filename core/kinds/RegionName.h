/*
 * Numbers the regions for C++ and QML, with zero for no region.
 */
#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace RegionNameNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(RegionName)

enum class RegionName {
    Undefinied = 0,
    GrasRegion = 1,
    IslandRegion = 2,
};
Q_ENUM_NS(RegionName)
}
}
