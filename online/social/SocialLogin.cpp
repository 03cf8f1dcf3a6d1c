/*
 * Runs the login to the social network and decides what it means for the game account. signIn()
 * gets the profile from the network, checkAccount() asks which account it is linked to, and
 * takeOver() stores the user and reports success. If the profile belongs to another account, an
 * interactive login asks the player, while a silent one leaves the link alone. _busy spans the
 * whole course, including the popup, and OnChange tells observers when it changes.
 */
#include "online/social/SocialLogin.h"

#include "engine/device/Log.h"
#include "engine/storage/Preferences.h"
#include "online/account/AccountSwitch.h"
#include "online/account/BackendUser.h"
#include "online/accountscreen/AccountPopup.h"
#include "online/social/FBLogin.h"
#include "online/social/SocialConnectsService.h"
#include "online/social/SocialProfile.h"
#include "state/saving/SaveGameAdapter.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

namespace {

// Takes over the request, so that it can run on its own after the caller has returned. Only a
// RequestError is swallowed, and the bool in the answer is not used.
Routine ignoringFailure(Async<bool> request) {
    try {
        co_await request;
    } catch (const RequestError&) {
        // The failure is not shown to the player, for the next sign-in repeats the link.
    }
}

}

SocialLogin::SocialLogin(FBLogin& network, SocialConnectsService& connects, SocialProfile& profile,
                         const BackendUser& backendUser, const AccountSwitch& accountSwitch,
                         PopupCreationService& popups, PopupHandler& popupHandler, Preferences& preferences,
                         Routines& routines)
    : _network(network),
      _connects(connects),
      _profile(profile),
      _backendUser(backendUser),
      _switch(accountSwitch),
      _popups(popups),
      _popupHandler(popupHandler),
      _preferences(preferences),
      _routines(routines) {}

// "1" gives true. "0" and text that is not a number both give 0, hence false.
bool SocialLogin::UsesSilentLogin() const { return _preferences.read(UseSilentLoginPreferenceID).toInt() > 0; }

void SocialLogin::begin(bool interactive) {
    // A login asked for while another one runs is dropped, not queued.
    if (!_busy) _routines.start(signIn(interactive));
}

Routine SocialLogin::signIn(bool interactive) {
    setBusy(true);
    try {
        auto attempt = interactive ? _network.SignIn() : _network.SilentSignIn();
        const Quillmere::User user = co_await attempt;
        // Written as soon as the network has accepted the player, so it holds even if the player
        // then chooses Neither in the popup.
        if (interactive) _preferences.write(UseSilentLoginPreferenceID, "1");
        co_await checkAccount(user, interactive);
    } catch (const LoginError& error) {
        Log::error("SOCIAL - Log in error " + error.KindName() + " | " + error.Body + ".");
        OnLoginError(error);
    }
    // Reached after success and after a LoginError alike. Its OnChange comes after takeOver(), so
    // views then read the new profile.
    setBusy(false);
}

Routine SocialLogin::checkAccount(Quillmere::User user, bool interactive) {
    const std::optional<UserDataReponse> owner = co_await findOwner(user.socialProfileId);
    // Without an answer the owner is unknown. The login still counts, but linking might take the
    // profile from another account, so the link is left alone.
    if (!owner) co_return takeOver(user, false);
    // An empty userId means that the profile is free. For an account that already owns it, the
    // link is merely repeated.
    if (owner->userId.isEmpty() || owner->userId == _backendUser.UserId.get()) co_return takeOver(user, true);
    if (!interactive) co_return takeOver(user, false);

    const Choice choice = co_await offerRestart();
    if (choice == Choice::Restart) _switch.RestartInto(owner->userId, QString::number(owner->pin), owner->token);
    // Neither matches none of the two tests, so the login ends without takeOver() and without
    // OnLoginSuccess.
    if (choice == Choice::MoveLink) takeOver(user, true);
}

/// The account that this profile is linked to. No value when the backend does not answer.
Async<std::optional<UserDataReponse>> SocialLogin::findOwner(QString socialId) {
    try {
        const UserDataReponse owner = co_await _connects.FindConnectedUserData(SocialKey, socialId);
        // An answer without success falls through and is treated like no answer.
        if (owner.success) co_return owner;
    } catch (const RequestError&) {
    }
    co_return std::nullopt;
}

Async<SocialLogin::Choice> SocialLogin::offerRestart() {
    const Task<Choice> choice;
    // Builds one callback for each button. Each holds a copy of the task, and the one that is
    // called resumes the await below with its choice.
    const auto choose = [choice](Choice chosen) { return [choice, chosen] { choice.complete(chosen); }; };
    const AccountQuestion question{AccountPopup::Identifier::SocialConnectRestartPopup, choose(Choice::Restart),
                                   choose(Choice::MoveLink), choose(Choice::Neither)};
    _popupHandler.RequestDisplayPopup(_popups.CreateAccountPopup(question));
    co_return co_await choice;
}

void SocialLogin::takeOver(const Quillmere::User& user, bool link) {
    Log::info("SOCIAL - User Logged in " + user.firstName + " " + user.lastName + ".");
    // The link runs in a routine of its own, so a slow or failing backend does not delay the
    // login.
    if (link) _routines.start(ignoringFailure(_connects.ConnectUser(SocialKey, user.socialProfileId)));
    _user = user;
    Log::info("Loading facebook profile image from: " + user.pictureURL);
    _profile = {user.firstName + " " + user.lastName, user.pictureURL};
    Log::info("Social Login - invoke OnLoginSuccess");
    // Raised last, so that listeners already find the new user and profile.
    OnLoginSuccess(user);
}

void SocialLogin::Logout() {
    _user.reset();
    // Keeps the next start from signing in silently, for UsesSilentLogin() now gives false.
    _preferences.write(UseSilentLoginPreferenceID, "0");
    _routines.start(ignoringFailure(_connects.DisconnectUser(SocialKey)));
    _network.SignOut();
    OnChange();
}

void SocialLogin::setBusy(bool busy) {
    _busy = busy;
    OnChange();
}

}
