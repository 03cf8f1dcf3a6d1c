#pragma once

#include <QByteArray>
#include <QString>

namespace Quillmere {

/// The encrypted form of the game's files, with a new salt each time.
QByteArray encrypt(const QByteArray& plain, const QString& passPhrase);

/// Throws when the text is not of that form, or the pass phrase is another one.
QByteArray decrypt(const QByteArray& text, const QString& passPhrase);

}
