#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace ViewStackTypeNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(ViewStackType)

/// The places that show views, one at a time.
enum class ViewStackType {
    Undefined = 0,
    ScreenStack = 1,
    ShopTabStack = 2,
    WonderTabStack = 4,
};
Q_ENUM_NS(ViewStackType)
}
}
