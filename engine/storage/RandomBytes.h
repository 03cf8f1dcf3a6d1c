#pragma once

#include <QByteArray>
#include <QRandomGenerator>

namespace Quillmere {

/// Cryptographically secure random bytes, for keys and salts.
inline QByteArray randomBytes(int count) {
    QByteArray bytes(count, Qt::Uninitialized);
    QRandomGenerator::system()->generate(bytes.begin(), bytes.end());
    return bytes;
}

}
