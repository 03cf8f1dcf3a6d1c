#pragma once

#include <QByteArray>
#include <QJsonObject>
#include <chrono>
#include <optional>

namespace Quillmere {

/// Compares in constant time, so that the duration does not reveal where the texts differ.
bool isSameSecret(const QByteArray& one, const QByteArray& other);

/// Makes and checks the credentials of accounts: PINs and signed tokens. Both are derived from one secret, and neither
/// is stored.
class AccountTokens {
public:
    AccountTokens(QByteArray secret, std::chrono::seconds life) : _secret(std::move(secret)), _life(life) {}

    qint64 pin(const QString& userId) const;
    QString issue(QJsonObject payload) const;
    /// The payload of a token, if this server has signed it and it has not expired.
    std::optional<QJsonObject> read(const QByteArray& token) const;

private:
    QByteArray sign(const QByteArray& text) const;

    QByteArray _secret;
    std::chrono::seconds _life;
};

}
