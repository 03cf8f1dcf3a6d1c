#include "engine/data/MD5Helper.h"

#include <QCryptographicHash>
#include <QtEndian>

#include <limits>

namespace Quillmere {

namespace {

QByteArray md5Of(const QString& text) { return QCryptographicHash::hash(text.toUtf8(), QCryptographicHash::Md5); }

}

QString MD5Hash::GenerateString(const QString& text) { return QString::fromLatin1(md5Of(text).toHex()); }

int MD5Hash::GenerateInt(const QString& text) {
    const auto number = qFromLittleEndian<qint32>(md5Of(text).data());
    return number == std::numeric_limits<qint32>::min() ? number : std::abs(number);
}

QString MD5Helper::CalculateHash(const QString& text) {
    QString ascii;
    for (const char32_t character : text.toUcs4())
        ascii += character < 128 ? QChar(character) : QChar('?');
    return MD5Hash::GenerateString(ascii);
}

}
