#pragma once

#include "engine/data/Describe.h"
#include "online/account/AccountServer.h"

#include <QString>
#include <optional>

namespace Quillmere {

class ProtectedPreferences;

/// The payload of a player's token.
struct TokenData {
    QString userId;
    qint64 iat = 0;
    qint64 exp = 0;
    QString locale, profileImageURL, name;

    QString ToString() const;

    DESCRIBE(userId, iat, exp, locale, profileImageURL, name)
};

/// Keeps the token by which the backend recognises the player. It is a credential, and never logged.
class JWTUtil {
public:
    static constexpr auto USER_TOKEN = "UserToken";

    explicit JWTUtil(ProtectedPreferences& preferences, const AccountServer* server = nullptr)
        : _preferences(preferences), _key(server ? server->keyOf(USER_TOKEN) : USER_TOKEN) {}

    void SaveUserToken(const QString& token);
    void DeleteUserToken();
    bool IsUsterTokenAvailable() const { return !GetUserToken().isEmpty(); }
    QString GetUserToken() const;

    /// None when there is no token, or it can't be read.
    std::optional<TokenData> GetTokenData() const;
    static std::optional<TokenData> GetTokenData(const QString& token);
    /// The JSON text within the token.
    static std::optional<QByteArray> GetSerializedTokenData(const QString& token);

private:
    ProtectedPreferences& _preferences;
    const QString _key;
};

}
