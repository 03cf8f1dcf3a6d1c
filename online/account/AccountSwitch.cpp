#include "online/account/AccountSwitch.h"

#include "core/restart/RestartService.h"
#include "engine/storage/Preferences.h"

namespace Quillmere {

void AccountSwitch::RestartInto(const QString& userId, const QString& pin, const QString& token) const {
    _preferences.write(UserIdPreferenceKey, userId);
    _preferences.write(UserPinPreferenceKey, pin);
    _preferences.write(UserTokenPreferenceKey, token);
    _preferences.save();
    _restart.RestartApp();
}

}
