#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace SocialKeyNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(SocialKey)

/// Social networks by the names that the backend knows.
enum class SocialKey {
    Facebook = 0,
};
Q_ENUM_NS(SocialKey)
}
}
