/*
 * Computes PINs and issues and checks JSON Web Tokens, all with HMAC-SHA256 under the same secret.
 * Issuing signs the encoded header and payload; reading signs the same text again and looks into
 * the payload once the signatures match. A changed secret therefore invalidates the PINs and the
 * tokens together.
 */
#include "server/AccountTokens.h"

#include <QDateTime>
#include <QJsonDocument>
#include <QMessageAuthenticationCode>
#include <QtEndian>
#include <openssl/crypto.h>

namespace Quillmere {

namespace {

constexpr auto urlSafe = QByteArray::Base64UrlEncoding | QByteArray::OmitTrailingEquals;

/// JSON that escapes all characters outside ASCII, for clients read the payload as ASCII.
QByteArray asciiJson(const QJsonObject& object) {
    QByteArray ascii;
    // Goes through UTF-16 units, so a character beyond U+FFFF becomes two escapes, as JSON
    // requires.
    for (const QChar letter : QString::fromUtf8(QJsonDocument(object).toJson(QJsonDocument::Compact)))
        ascii += letter.unicode() < 0x80 ? QByteArray(1, letter.toLatin1())
                                         : "\\u" + QByteArray::number(letter.unicode(), 16).rightJustified(4, '0');
    return ascii;
}

}

bool isSameSecret(const QByteArray& one, const QByteArray& other) {
    return one.size() == other.size() && CRYPTO_memcmp(one.constData(), other.constData(), one.size()) == 0;
}

// Maps the first eight bytes of the digest to a number from 100,000 to the largest signed 32-bit
// one: a remainder of 0 gives 100,000, and the greatest, 2,147,383,647, gives 2,147,483,647. The
// prefix with its space keeps PINs apart from signatures, for the encoded text of a token contains
// no space.
qint64 AccountTokens::pin(const QString& userId) const {
    constexpr quint64 lowest = 100'000, highest = 2'147'483'647;
    const QByteArray digest =
        QMessageAuthenticationCode::hash("PIN " + userId.toUtf8(), _secret, QCryptographicHash::Sha256);
    return lowest + qFromBigEndian<quint64>(digest.constData()) % (highest - lowest + 1);
}

QString AccountTokens::issue(QJsonObject payload) const {
    const qint64 now = QDateTime::currentSecsSinceEpoch();
    payload["iat"] = now;
    payload["exp"] = now + qint64(_life.count());
    const QByteArray text =
        QByteArray(R"({"alg":"HS256","typ":"JWT"})").toBase64(urlSafe) + '.' + asciiJson(payload).toBase64(urlSafe);
    return QString::fromLatin1(text + '.' + sign(text));
}

std::optional<QJsonObject> AccountTokens::read(const QByteArray& token) const {
    const qsizetype signature = token.lastIndexOf('.');
    if (signature < 0 || !isSameSecret(sign(token.first(signature)), token.sliced(signature + 1))) return {};
    const QByteArray payload = token.first(signature).sliced(token.indexOf('.') + 1);
    const QJsonObject read = QJsonDocument::fromJson(QByteArray::fromBase64(payload, urlSafe)).object();
    // A payload without a numeric "exp" reads as 0 and so counts as expired.
    if (read["exp"].toInteger() <= QDateTime::currentSecsSinceEpoch()) return {};
    return read;
}

QByteArray AccountTokens::sign(const QByteArray& text) const {
    return QMessageAuthenticationCode::hash(text, _secret, QCryptographicHash::Sha256).toBase64(urlSafe);
}

}
