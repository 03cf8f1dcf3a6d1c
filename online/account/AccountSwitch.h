#pragma once

#include <QString>

namespace Quillmere {

class ProtectedPreferences;
class RestartService;

/// Changes the account of a running game: stores the new account in the preferences and restarts the game, which then
/// uses it. Until then the game saves to the account that it was loaded from.
class AccountSwitch {
public:
    static constexpr auto UserIdPreferenceKey = "LOGINSERVICE_USER_ID";
    static constexpr auto UserPinPreferenceKey = "LOGINSERVICE_USER_PIN";
    static constexpr auto UserTokenPreferenceKey = "LOGINSERVICE_USER_TOKEN";

    AccountSwitch(ProtectedPreferences& preferences, RestartService& restart)
        : _preferences(preferences), _restart(restart) {}

    void RestartInto(const QString& userId, const QString& pin, const QString& token) const;

private:
    ProtectedPreferences& _preferences;
    RestartService& _restart;
};

}
