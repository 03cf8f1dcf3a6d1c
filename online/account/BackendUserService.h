#pragma once

#include "online/account/AccountServer.h"
#include "online/account/BackendUser.h"

namespace Quillmere {

class DataFolder;
class JWTUtil;
class ProtectedPreferences;
class Vault;

/// Stores the player's account on this device, encrypted: in the preferences and, in case they get lost, in a file.
class BackendUserService {
public:
    static constexpr auto FileName = "user.cry";
    static constexpr auto UserIdPreferenceKey = "USER_ID";
    static constexpr auto PinPreferenceKey = "USER_PIN";

    BackendUserService(ProtectedPreferences& preferences, JWTUtil& token, Vault& vault, const DataFolder& folder,
                       const AccountServer* server = nullptr)
        : _preferences(preferences),
          _token(token),
          _vault(vault),
          _folder(folder),
          _server(server ? *server : AccountServer()) {}

    /// Loads the stored account, and returns whether there is one. Also true when it cannot be read, so that no new
    /// account replaces it.
    bool TryLoad(BackendUser& backendUser);
    /// Uses this account from now on, and stores it. Without a new token, the old one is dropped if it belongs to
    /// another account. Returns whether storing succeeded.
    bool SaveUserCredentials(BackendUser& backendUser, const QString& id, const std::optional<QString>& pin,
                             const QString& token);
    bool TrySave(const BackendUser& backendUser, const QString& token);

private:
    bool inherit(BackendUser& backendUser);
    bool load(BackendUser& backendUser, const AccountServer& server);

    ProtectedPreferences& _preferences;
    JWTUtil& _token;
    Vault& _vault;
    const DataFolder& _folder;
    const AccountServer _server;
};

}
