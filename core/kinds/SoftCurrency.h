#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace SoftCurrencyNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(SoftCurrency)

/// The currencies of a town. Workers are spent like money.
enum class SoftCurrency {
    Money = 0,
    Glory = 1,
    Worker = 2,
};
Q_ENUM_NS(SoftCurrency)
}
}
