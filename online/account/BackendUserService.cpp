#include "online/account/BackendUserService.h"

#include "engine/data/StringSerializationAPI.h"
#include "engine/device/Log.h"
#include "engine/storage/Preferences.h"
#include "online/backend/JWTUtil.h"

namespace Quillmere {

bool BackendUserService::TryLoad(BackendUser& backendUser) {
    try {
        if (_preferences.has(UserIdPreferenceKey) && _preferences.has(PinPreferenceKey)) {
            SaveUserCredentials(backendUser, _preferences.read(UserIdPreferenceKey),
                                _preferences.read(PinPreferenceKey), {});
            return true;
        }
        if (!_folder.has(FileName)) return false;
        const QByteArray text = _vault.open(_folder.read(FileName), FileName);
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
        _preferences.write(UserIdPreferenceKey, backendUser.UserId);
        _preferences.write(PinPreferenceKey, *backendUser.CurrentPin.get());
        const auto current = _token.GetTokenData();
        if (!token.isEmpty())
            _preferences.write(JWTUtil::USER_TOKEN, token);
        else if (current && current->userId != backendUser.UserId)
            _token.DeleteUserToken();
        _preferences.save();
        const QByteArray text = StringSerializationAPI::Serialize(backendUser).toUtf8();
        _folder.write(FileName, _vault.seal(text, FileName), DataFolder::Readers::Nobody);
        return true;
    } catch (const std::exception& error) {
        Log::error(QStringLiteral("Userdata save failed: ") + error.what());
        return false;
    }
}

}
