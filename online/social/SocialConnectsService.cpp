/*
 * Translates between social keys and backend requests, and remembers links in the preferences. The
 * name of the enum value serves both as the backend's key and as the preference's key, so renaming
 * a value would cut off stored links. LinkedProfiles() reads the preferences alone and sends no
 * request.
 */
#include "online/social/SocialConnectsService.h"

#include "engine/data/EnumNames.h"
#include "engine/storage/Preferences.h"
#include "online/social/SocialBackend.h"
#include "ui/texts/Localizer.h"

#include <array>

namespace Quillmere {

// The parameters are taken by value, because the routine may outlive the caller's arguments.
Async<UserDataReponse> SocialConnectsService::FindConnectedUserData(SocialKey socialKey, QString socialId) {
    const GetSocialResponse answer = co_await _backend.GetSocial(enumName(socialKey), socialId);
    // The user id is read out of the token. An empty token skips that and yields an empty userId,
    // which callers take to mean that no account is linked.
    const auto token = answer.token.isEmpty() ? std::nullopt : JWTUtil::GetTokenData(answer.token);
    co_return UserDataReponse{answer.success, token ? token->userId : QString(), answer.pin, answer.token};
}

Async<bool> SocialConnectsService::ConnectUser(SocialKey socialKey, QString socialId) {
    const BaseResponse answer = co_await _backend.UpdateSocial(enumName(socialKey), socialId);
    // Comes after the await, so a RequestError leaves the stored link as it was.
    _preferences.write(enumName(socialKey), socialId);
    co_return answer.success;
}

Async<bool> SocialConnectsService::DisconnectUser(SocialKey socialKey) {
    const BaseResponse answer = co_await _backend.RemoveSocial(enumName(socialKey));
    // As with linking, an exception above keeps the stored entry.
    _preferences.remove(enumName(socialKey));
    co_return answer.success;
}

SocialDataReponse SocialConnectsService::LinkedProfiles() const {
    SocialDataReponse links{{.success = true}, {}};
    for (const SocialKey key : enumValues<SocialKey>())
        if (const QString network = enumName(key); _preferences.has(network))
            links.socialProfiles.set(network, _preferences.read(network));
    return links;
}

Routine SocialConnectsService::UpdateSocialProfile(QString name, QString imageURL, int kingdomLevel) {
    try {
        co_await _backend.UpdateSocialProfile(name, imageURL, kingdomLevel);
        Log::info(QString("Successfully updated social profile (name %1 | imageURL %2 | kingdomLevel %3)")
                      .arg(name, imageURL, QString::number(kingdomLevel)));
    } catch (const RequestError& error) {
        Log::error(QString("Failed to update social profile! Error : Type %1 | ResponseCode %2 | Message %3 ")
                       .arg(errorTypeName(error), QString::number(error.responsCode), error.message));
    }
}

// For example, "account.wheel.names.3;account.wheel.surnames.7" splits into two parts with the
// right prefixes, and both are localized and joined by a space. "Ann;Lee" has two parts but no
// prefixes, and comes back unchanged, as does a name with one part or three.
QString SocialConnectsService::GetNameFromBackendName(const QString& nameFromBackend, const Localizer& localizer) {
    const QStringList parts = nameFromBackend.split(';');
    const bool isWheelName = parts.size() == 2 && parts[0].startsWith("account.wheel.names.", Qt::CaseInsensitive) &&
                             parts[1].startsWith("account.wheel.surnames.", Qt::CaseInsensitive);
    return isWheelName ? localizer.Localize(parts[0]) + " " + localizer.Localize(parts[1]) : nameFromBackend;
}

}
