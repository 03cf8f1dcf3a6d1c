#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace UIParticleTypeNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(UIParticleType)

/// Where a flight is drawn: over towns and the map, or over menus and popups.
enum class UIParticleType {
    WorldParticle = 0,
    MenuParticle = 1,
};
Q_ENUM_NS(UIParticleType)
}
}
