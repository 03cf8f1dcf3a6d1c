#include "online/account/BackendUserService.h"

#include "engine/data/StringSerializationAPI.h"
#include "engine/device/Log.h"
#include "engine/events/Guard.h"
#include "engine/storage/Preferences.h"
#include "online/backend/JWTUtil.h"

namespace Quillmere {

bool BackendUserService::TryLoad(BackendUser& backendUser) {
    // Earlier versions kept one account, which belongs to the server that is named when this version first starts.
    const QString isSeparated = "ACCOUNT_FOR_EACH_SERVER";
    const bool mayInherit = !_preferences.has(isSeparated) && !_server.url.isEmpty();
    const bool isStored = load(backendUser, _server) || (mayInherit && inherit(backendUser));
    if (!_preferences.has(isSeparated)) _preferences.write(isSeparated, "true");
    return isStored;
}

/// Moves the one account of earlier versions to this server.
bool BackendUserService::inherit(BackendUser& backendUser) {
    if (!load(backendUser, {})) return false;
    if (!_folder.has(_server.keyOf(FileName))) return true;
    for (const char* key : {UserIdPreferenceKey, PinPreferenceKey, JWTUtil::USER_TOKEN})
        _preferences.remove(key);
    guarded([this] { _folder.remove(FileName); });
    return true;
}

bool BackendUserService::load(BackendUser& backendUser, const AccountServer& server) {
    const QString id = server.keyOf(UserIdPreferenceKey), pin = server.keyOf(PinPreferenceKey);
    const QString file = server.keyOf(FileName);
    try {
        if (_preferences.has(id) && _preferences.has(pin)) {
            SaveUserCredentials(backendUser, _preferences.read(id), _preferences.read(pin), {});
            return true;
        }
        if (!_folder.has(file)) return false;
        const QByteArray text = _vault.open(_folder.read(file), file);
        if (text.isEmpty()) {
            Log::warning("Couldn't establish user, file was empty.");
            return false;
        }
        const auto stored = StringSerializationAPI::Deserialize<BackendUser>(QString::fromUtf8(text));
        if (!stored || !stored->IsInitialized()) return false;
        SaveUserCredentials(backendUser, stored->UserId, stored->CurrentPin, {});
    } catch (const std::exception& error) {
        Log::error(QStringLiteral("Userdata load failed: ") + error.what());
    }
    return true;
}

bool BackendUserService::SaveUserCredentials(BackendUser& backendUser, const QString& id,
                                             const std::optional<QString>& pin, const QString& token) {
    backendUser.UserId = id;
    backendUser.CurrentPin = pin;
    return backendUser.IsInitialized() && TrySave(backendUser, token);
}

bool BackendUserService::TrySave(const BackendUser& backendUser, const QString& token) {
    if (!backendUser.IsInitialized()) {
        Log::error("Tried to save invalid userdata.");
        return false;
    }
    try {
        _preferences.write(_server.keyOf(UserIdPreferenceKey), backendUser.UserId);
        _preferences.write(_server.keyOf(PinPreferenceKey), *backendUser.CurrentPin.get());
        const auto current = _token.GetTokenData();
        if (!token.isEmpty())
            _preferences.write(_server.keyOf(JWTUtil::USER_TOKEN), token);
        else if (current && current->userId != backendUser.UserId)
            _token.DeleteUserToken();
        _preferences.save();
        const QByteArray text = StringSerializationAPI::Serialize(backendUser).toUtf8();
        const QString file = _server.keyOf(FileName);
        _folder.write(file, _vault.seal(text, file), DataFolder::Readers::Nobody);
        return true;
    } catch (const std::exception& error) {
        Log::error(QStringLiteral("Userdata save failed: ") + error.what());
        return false;
    }
}

}
