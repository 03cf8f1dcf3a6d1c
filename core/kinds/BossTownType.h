#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace BossTownTypeNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(BossTownType)

/// The boss towns. An ordinary town has the type Unset.
enum class BossTownType {
    Unset = 0,
    GrasSettingBoss = 10,
    TropicsSettingBoss = 20,
};
Q_ENUM_NS(BossTownType)
}
}
