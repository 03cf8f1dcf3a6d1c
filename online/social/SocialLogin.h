#pragma once

#include "core/kinds/SocialKey.h"
#include "engine/events/Event.h"
#include "engine/routines/Routine.h"
#include "online/social/User.h"

namespace Quillmere {

class AccountSwitch;
class BackendUser;
class FBLogin;
class PopupCreationService;
class PopupHandler;
class Preferences;
class SocialConnectsService;
struct SocialProfile;
struct UserDataReponse;

/// Signs the player in to the social network, and links that profile to the account. A profile that is linked to
/// another account moves only when the player says so: the link may be the last way to that kingdom.
class SocialLogin {
public:
    static constexpr auto UseSilentLoginPreferenceID = "facebook_useSilentLogin";
    static constexpr auto SocialKey = Quillmere::SocialKey::Facebook;

    SocialLogin(FBLogin& network, SocialConnectsService& connects, SocialProfile& profile,
                const BackendUser& backendUser, const AccountSwitch& accountSwitch, PopupCreationService& popups,
                PopupHandler& popupHandler, Preferences& preferences, Routines& routines);

    Event<const Quillmere::User&> OnLoginSuccess;
    Event<const LoginError&> OnLoginError;
    /// Raised when a sign-in has begun or ended, and after a sign-out.
    Event<> OnChange;

    /// Shows the network's sign-in. Offers a restart when the profile belongs to another account.
    void Login() { begin(true); }
    /// Uses the sign-in that the network has kept, without any question about accounts.
    void LoginSilently() { begin(false); }
    void Logout();

    const std::optional<Quillmere::User>& User() const { return _user; }
    bool IsLoggedIn() const { return _user.has_value(); }
    bool IsBusy() const { return _busy; }
    bool UsesSilentLogin() const;

private:
    enum class Choice { Restart, MoveLink, Neither };

    void begin(bool interactive);
    Routine signIn(bool interactive);
    Routine checkAccount(Quillmere::User user, bool interactive);
    Async<std::optional<UserDataReponse>> findOwner(QString socialId);
    Async<Choice> offerRestart();
    void takeOver(const Quillmere::User& user, bool link);
    void setBusy(bool busy);

    FBLogin& _network;
    SocialConnectsService& _connects;
    SocialProfile& _profile;
    const BackendUser& _backendUser;
    const AccountSwitch& _switch;
    PopupCreationService& _popups;
    PopupHandler& _popupHandler;
    Preferences& _preferences;
    std::optional<Quillmere::User> _user;
    bool _busy = false;
    RoutineOwner _routines;
};

}
