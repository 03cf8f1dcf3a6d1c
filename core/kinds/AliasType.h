#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace AliasTypeNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(AliasType)

/// The source of the name and picture that other players see.
enum class AliasType {
    None = 0,
    Wheel = 1,
    Facebook = 2,
    GooglePlus = 3,
};
Q_ENUM_NS(AliasType)
}
}
