#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace UIParticleTypeNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(UIParticleType)

/// The layers in which flights are drawn: over towns and the map, or over menus and popups.
enum class UIParticleType {
    WorldParticle = 0,
    MenuParticle = 1,
};
Q_ENUM_NS(UIParticleType)
}
}
