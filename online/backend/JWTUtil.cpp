#include "online/backend/JWTUtil.h"

#include "engine/data/GeneralForm.h"
#include "engine/device/Log.h"
#include "engine/storage/Preferences.h"

namespace Quillmere {

QString TokenData::ToString() const {
    return QStringLiteral("userId: %1 iat: %2 exp: %3 locale: %4").arg(userId).arg(iat).arg(exp).arg(locale);
}

void JWTUtil::SaveUserToken(const QString& token) {
    _preferences.write(_key, token);
    _preferences.save();
}

void JWTUtil::DeleteUserToken() { _preferences.remove(_key); }

QString JWTUtil::GetUserToken() const { return _preferences.read(_key); }

std::optional<TokenData> JWTUtil::GetTokenData() const {
    const QString token = GetUserToken();
    return token.isEmpty() ? std::nullopt : GetTokenData(token);
}

std::optional<TokenData> JWTUtil::GetTokenData(const QString& token) {
    const auto payload = GetSerializedTokenData(token);
    if (!payload) return {};
    try {
        return fromJson<TokenData>(*payload);
    } catch (const JsonError&) {
        Log::warning("Invalid token!");
        return {};
    }
}

std::optional<QByteArray> JWTUtil::GetSerializedTokenData(const QString& token) {
    const QStringList parts = token.split('.');
    if (parts.size() < 3) {
        Log::warning("Invalid token!");
        return {};
    }
    return QByteArray::fromBase64(parts[1].toLatin1(), QByteArray::Base64UrlEncoding);
}

}
