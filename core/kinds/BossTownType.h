#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace BossTownTypeNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(BossTownType)

/// The towns of bosses; an ordinary town is none of them.
enum class BossTownType {
    Unset = 0,
    GrasSettingBoss = 10,
    TropicsSettingBoss = 20,
};
Q_ENUM_NS(BossTownType)
}
}
