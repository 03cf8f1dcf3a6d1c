/*
 * Turns version texts into three numbers and back, so that versions compare as numbers and not as
 * text.
 */
#include "core/configuration/Version.h"

#include <QCoreApplication>
#include <QStringList>
#include <stdexcept>

namespace Quillmere {

Version Version::FromString(const QString& text) {
    const QStringList parts = text.split('.');
    int numbers[3];
    for (int i = 0; i < 3; ++i) {
        bool read = false;
        // Past the end of the list value() gives an empty text, which toInt refuses: "1.2" throws
        // at i = 2.
        numbers[i] = parts.value(i).toInt(&read);
        if (!read) throw std::invalid_argument("\"" + text.toStdString() + "\" is not a version such as 1.4.12.");
    }
    return {numbers[0], numbers[1], numbers[2]};
}

Version Version::FromApplication() { return FromString(QCoreApplication::applicationVersion()); }

QString Version::ToString() const { return QStringLiteral("%1.%2.%3").arg(major).arg(minor).arg(increment); }

}
