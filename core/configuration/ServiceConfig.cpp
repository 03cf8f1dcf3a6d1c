/*
 * Builds text keys numbered from 1 up to and including the count; a count of 0 gives an empty
 * list.
 */
#include "core/configuration/ServiceConfig.h"

namespace Quillmere {

QStringList WheelConfig::numberedKeys(const QString& beginning, int count) {
    QStringList keys;
    for (int i = 1; i <= count; ++i)
        keys.append(beginning + QString::number(i));
    return keys;
}

}
