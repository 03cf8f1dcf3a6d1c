#pragma once

#include <QList>
#include <QMetaEnum>
#include <QString>

#include <optional>

namespace Quillmere {

/// The value's name, or its digits when it has none.
QString enumName(const QMetaEnum& names, int value);
/// The value of this name, or the one that its digits give.
std::optional<int> enumValue(const QMetaEnum& names, const QString& name);
QList<int> enumValues(const QMetaEnum& names);

template<class E>
QString enumName(E value) {
    return enumName(QMetaEnum::fromType<E>(), int(value));
}

template<class E>
std::optional<E> enumValue(const QString& name) {
    const auto value = enumValue(QMetaEnum::fromType<E>(), name);
    return value ? std::optional(E(*value)) : std::nullopt;
}

/// All named values in numeric order, each once.
template<class E>
QList<E> enumValues() {
    QList<E> values;
    for (int value : enumValues(QMetaEnum::fromType<E>()))
        values.append(E(value));
    return values;
}

}
