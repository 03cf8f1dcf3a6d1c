#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace UsageTypeNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(UsageType)

/// The manager actions and power-ups whose uses are counted each day.
enum class UsageType {
    Unset = 0,
    TownTimeWarp = 1,
    RegionTimeWarp = 2,
    EventfulDays = 3,
    RetrainWorkers = 4,
    Maximize = 5,
    Distribute = 6,
    WonderDonate = 7,
};
Q_ENUM_NS(UsageType)
}
}
