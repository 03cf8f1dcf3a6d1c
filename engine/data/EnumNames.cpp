/*
 * Turns enumeration values into names and back through QMetaEnum, with digits standing in for a
 * value that has no name, so that such a value survives the round trip.
 */
#include "engine/data/EnumNames.h"

#include <algorithm>

namespace Quillmere {

QString enumName(const QMetaEnum& names, int value) {
    const char* name = names.valueToKey(value);
    return name ? QString::fromLatin1(name) : QString::number(value);
}

std::optional<int> enumValue(const QMetaEnum& names, const QString& name) {
    bool found = false;
    const int named = names.keyToValue(name.toUtf8(), &found);
    if (found) return named;
    const int value = name.toInt(&found);
    return found ? std::optional(value) : std::nullopt;
}

QList<int> enumValues(const QMetaEnum& names) {
    QList<int> values;
    for (int i = 0; i < names.keyCount(); ++i)
        values.append(names.value(i));
    // The sort must come first, since unique drops only equal neighbours.
    std::ranges::sort(values);
    values.erase(std::ranges::unique(values).begin(), values.end());
    return values;
}

}
