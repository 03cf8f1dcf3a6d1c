#pragma once

#include "core/kinds/SocialKey.h"
#include "engine/routines/Routine.h"

namespace Quillmere {

class Localizer;
class Preferences;
class SocialBackend;
struct SocialDataReponse;

/// The account that a social profile is linked to. `userId` is empty when there is none.
struct UserDataReponse {
    bool success = false;
    QString userId;
    int pin = 0;
    QString token;
};

/// Links the player's account to a social network, and uploads the profile that chat and ranking show.
class SocialConnectsService {
public:
    SocialConnectsService(SocialBackend& backend, Preferences& preferences)
        : _backend(backend), _preferences(preferences) {}

    // These three throw a RequestError when the backend does not answer.
    Async<UserDataReponse> FindConnectedUserData(SocialKey socialKey, QString socialId);
    Async<bool> ConnectUser(SocialKey socialKey, QString socialId);
    Async<bool> DisconnectUser(SocialKey socialKey);

    /// The profiles that were linked on this device and have not been unlinked since.
    SocialDataReponse LinkedProfiles() const;

    /// A failure is only logged.
    Routine UpdateSocialProfile(QString name, QString imageURL, int kingdomLevel);

    /// The two keys of a wheel alias become words of this player's language; any other name stays as it is.
    static QString GetNameFromBackendName(const QString& nameFromBackend, const Localizer& localizer);
    static QString GetBackendnameFromWheelname(const QString& namePrefixId, const QString& namePostfixId) {
        return namePrefixId + ";" + namePostfixId;
    }

private:
    SocialBackend& _backend;
    Preferences& _preferences;
};

}
