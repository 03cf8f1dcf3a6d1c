#pragma once

#include <QByteArray>
#include <QJsonObject>
#include <chrono>
#include <optional>

namespace Quillmere {

/// Compares in a time that does not tell where the two differ.
bool isSameSecret(const QByteArray& one, const QByteArray& other);

/// The proofs by which the server knows its players: PINs and signed tokens, both made from one secret.
/// Neither is stored anywhere.
class AccountTokens {
public:
    AccountTokens(QByteArray secret, std::chrono::seconds life) : _secret(std::move(secret)), _life(life) {}

    qint64 pin(const QString& userId) const;
    QString issue(QJsonObject payload) const;
    /// The payload of a token of ours that has not expired.
    std::optional<QJsonObject> read(const QByteArray& token) const;

private:
    QByteArray sign(const QByteArray& text) const;

    QByteArray _secret;
    std::chrono::seconds _life;
};

}
