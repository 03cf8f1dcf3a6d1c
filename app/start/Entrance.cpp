/*
 * Runs the login as a series of attempts and reports a status, where Undefined means success. An
 * attempt first lets the recovery mend, then finds or creates an account, waits for the platform's
 * offer and obtains the save document. Exceptions on this way become TryAgain, the one status that
 * Enter repeats. ChooseServer gives the request handler its address, so it belongs before Enter.
 */
#include "app/start/Entrance.h"

#include "app/start/SaveRecovery.h"
#include "app/start/StartDocument.h"
#include "core/cheats/CheatSettings.h"
#include "core/configuration/ServiceConfig.h"
#include "engine/device/Log.h"
#include "engine/storage/Preferences.h"
#include "online/account/AccountSwitch.h"
#include "online/account/AuthenticationService.h"
#include "online/backend/RequestHandler.h"
#include "online/signin/SocialBackendUserDifferenceHandler.h"

#include <QTemporaryFile>

namespace Quillmere {

Entrance::Entrance(AuthenticationService& authentication, SocialUser& socialUser,
                   SocialBackendUserDifferenceHandler& platformOffer, ProtectedPreferences& preferences,
                   StartDocument& document, SaveRecovery& recovery, const DataFolder& folder, RequestHandler& requests,
                   const CheatSettings* cheats)
    : _authentication(authentication),
      _socialUser(socialUser),
      _platformOffer(platformOffer),
      _preferences(preferences),
      _document(document),
      _recovery(recovery),
      _folder(folder),
      _requests(requests),
      _cheats(cheats) {}

void Entrance::ChooseServer(const BackendConfig& servers) const {
    // Staging needs both a settings object and its switch; without the object the live server is
    // used.
    const ServerConfig& server = *(_cheats && _cheats->CheatsEnabled ? servers.stagingConfig : servers.liveConfig);
    Log::info("ServerConfig " + server.serverUrl);
    _requests.InitializeServer(server.serverUrl, server.serverPort);
}

QString Entrance::UnwritableFolder() const {
    // The trial writes 256 KiB and flushes, because a full disk may refuse only then. The
    // temporary file removes itself at the end of the method.
    const QByteArray aboutOneSave(256 * 1024, 'x');
    QTemporaryFile file(_folder.path("trial"));
    const bool hasRoom = file.open() && file.write(aboutOneSave) == aboutOneSave.size() && file.flush();
    return hasRoom ? QString() : _folder.path("").chopped(1);
}

Async<EntranceResult> Entrance::Enter(bool repeats) {
    constexpr double longestPause = 8;
    // If the failure lasts, there are five attempts with pauses of 1, 2, 4 and 8 seconds between
    // them. The fifth has a pause of 16, which is above the limit, so its result is returned.
    for (double pause = 1;; pause *= 2) {
        const StartStatus status = co_await attempt();
        const EntranceResult result{status, _requests.LastStatus()};
        // A server that refuses new accounts or has a full disk does not change its mind within seconds.
        const bool isRefused = result.serverStatus == 429 || result.serverStatus == 507;
        const bool isLast = !repeats || isRefused || pause > longestPause;
        // Waiting does not make a folder writable, so that also ends the loop. The check writes a
        // file and therefore comes last, when another attempt would otherwise follow.
        if (status != StartStatus::TryAgain || isLast || !UnwritableFolder().isEmpty()) co_return result;
        co_await realSeconds(pause);
    }
}

Async<StartStatus> Entrance::attempt() {
    try {
        // Stands inside the try, so that an error while mending also ends as TryAgain.
        _recovery.mendWhatStartsFailOf();
        const StartStatus outcome = co_await login();
        // Wrong credentials return at once, while the other outcomes, even TryAgain, first wait
        // until the platform's offer is handled.
        if (outcome == StartStatus::WrongCredentials) co_return outcome;
        co_await _platformOffer.untilHandled();
        if (outcome != StartStatus::Undefined) co_return outcome;
        const StartStatus document = co_await _document.Obtain();
        // The opening begins only with a document at hand. BaseLoader later tells the recovery
        // whether it has finished or failed.
        if (document == StartStatus::Undefined) _recovery.beginOpening();
        co_return document;
    } catch (const std::exception& error) {
        Log::error(error.what());
        co_return StartStatus::TryAgain;
    }
}

Async<StartStatus> Entrance::login() {
    // The platform's user must have been checked before the steps below can fall back on it.
    co_await until([this] { return _socialUser.SocialBackendUserChecked.get(); });
    if (adoptAccountSwitch()) co_return StartStatus::Undefined;
    if (_authentication.TryAuthenticate()) {
        const LoginOutcome outcome = co_await _authentication.IsCurrentUserValid();
        if (outcome == LoginOutcome::Accepted) co_return StartStatus::Undefined;
        // A check that merely failed is repeated later. Only an outcome that is neither accepted
        // nor failed goes on to the recovery, so a failed check alone does not replace the
        // account.
        if (outcome == LoginOutcome::Failed) co_return StartStatus::TryAgain;
        if (_recovery.takeUpAccount()) co_return StartStatus::Undefined;
        // A new account is created here only if the recovery had none to take up and agrees to
        // give up the present one.
        if (_recovery.giveUpAccount()) co_return co_await createAccount();
        Log::error("User not authenticated, stopping login.");
        co_return StartStatus::WrongCredentials;
    }
    const bool isKnownToPlatform = _authentication.TryAuthenticateWithSocialBackendUser();
    Log::info(QStringLiteral("Logged in with social backend user: ") + (isKnownToPlatform ? "True" : "False"));
    // The recovery is asked only if the platform does not know the player, and a new account is
    // the last resort.
    if (isKnownToPlatform || _recovery.takeUpAccount()) co_return StartStatus::Undefined;
    co_return co_await createAccount();
}

Async<StartStatus> Entrance::createAccount() {
    const bool isCreated = co_await _authentication.CreateNewAccount();
    // A new account has no document yet, so this must be said before attempt() asks for one.
    if (isCreated) _document.ExpectNone();
    co_return isCreated ? StartStatus::Undefined : StartStatus::TryAgain;
}

/// Uses the account that the player has chosen before the game restarted, if there is one.
bool Entrance::adoptAccountSwitch() {
    const QString id = AccountSwitch::UserIdPreferenceKey, pin = AccountSwitch::UserPinPreferenceKey,
                  token = AccountSwitch::UserTokenPreferenceKey;
    // All three values are needed for a login, so an incomplete set is left untouched and the
    // usual login follows.
    for (const QString& key : {id, pin, token})
        if (!_preferences.has(key)) return false;
    _socialUser.SocialBackendUser = nullptr;
    _authentication.SetAuthenticatedUser(_preferences.read(id), _preferences.read(pin), _preferences.read(token));
    _socialUser.SaveBackendUser = true;
    // The preferences are removed only now, so that the account is always stored somewhere.
    for (const QString& key : {id, pin, token})
        _preferences.remove(key);
    // Stores the removal, so that the next start does not adopt the same choice again.
    _preferences.save();
    return true;
}

Async<bool> Entrance::BeginAnew() {
    // If no new account could be created, the old one stays in use, and its save must not be changed.
    const bool isReplaced = co_await _authentication.CreateNewAccount();
    // If this upload fails, the next start finds an account without a document and tries again.
    if (isReplaced) co_await _document.Begin();
    // Tells only whether the account was replaced; the outcome of the upload does not count.
    co_return isReplaced;
}

}
