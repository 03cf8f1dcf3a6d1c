#pragma once

#include <QByteArray>
#include <QRandomGenerator>

namespace Quillmere {

/// Bytes that nobody can foresee, for keys, salts and the like.
inline QByteArray randomBytes(int count) {
    QByteArray bytes(count, Qt::Uninitialized);
    QRandomGenerator::system()->generate(bytes.begin(), bytes.end());
    return bytes;
}

}
