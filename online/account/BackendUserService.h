#pragma once

#include "online/account/AccountServer.h"
#include "online/account/BackendUser.h"

namespace Quillmere {

class DataFolder;
class JWTUtil;
class ProtectedPreferences;
class Vault;

/// Keeps the player's account from run to run, sealed: in the preferences and, should they get lost, in a file.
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

    /// Whether an account is stored here. True as well when it cannot be read, so that no new one takes its place.
    bool TryLoad(BackendUser& backendUser);
    /// Goes on with this account, and stores it. Without a token, one that belongs to another account is dropped.
    /// Whether it is stored.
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
