/*
 * Reads the player's account from the platform's saved game and writes it back, driven by property
 * changes of the two observed objects. A change can start check(), which publishes the found
 * account in the SocialUser or asks for a save, and save(), which writes the current account. Both
 * run as routines that are stopped when the player signs out.
 */
#include "online/signin/GooglePlaySocialBackendUserSaver.h"

#include "engine/data/Describe.h"
#include "engine/data/EnumNames.h"
#include "engine/data/GeneralForm.h"
#include "engine/device/Log.h"
#include "online/signin/GooglePlaySavegameService.h"

namespace Quillmere {

namespace {

/// The content of the saved game.
struct CloudAccount {
    QString UserId;
    std::optional<QString> CurrentPin;
    bool IsInitialized = true;

    DESCRIBE(UserId, CurrentPin, IsInitialized)
};

/// The account in the text, or null when an id or a PIN is missing.
std::shared_ptr<BackendUser> accountIn(const QByteArray& text) {
    try {
        const auto stored = fromJson<CloudAccount>(text);
        auto account = std::make_shared<BackendUser>();
        account->UserId = stored.UserId;
        account->CurrentPin = stored.CurrentPin;
        return account->IsInitialized() ? account : nullptr;
    } catch (const JsonError&) {
        return nullptr; // not logged: the error may quote the PIN
    }
}

}

void GooglePlaySocialBackendUserSaver::Initialize() {
    _socialUser.PropertyChanged.add(this, &GooglePlaySocialBackendUserSaver::onPropertyChanged);
    _backendUser.PropertyChanged.add(this, &GooglePlaySocialBackendUserSaver::onPropertyChanged);
    // A player who is already signed in may cause no further change, so the first look can start
    // here.
    checkIfDue();
}

void GooglePlaySocialBackendUserSaver::Dispose() {
    stopListening();
    _routines.stopAll();
}

void GooglePlaySocialBackendUserSaver::onPropertyChanged(ObservableObject&, const QString& name) {
    if (!_socialUser.SignedIn()) {
        // Answers that are still under way belong to the player who has left.
        _routines.stopAll();
        // A stopped check() does not reach the line that clears this flag. Left set, it would keep
        // checkIfDue() from starting a look at the next sign-in.
        _checkingBackendUser = false;
        return;
    }
    if (name == "SignedIn" || name == "SocialBackendUserChecked") checkIfDue();
    // A request that comes before the account exists stays set until a later change of either
    // object finds the account initialized.
    if (_socialUser.SaveBackendUser && _backendUser.IsInitialized()) {
        // Cleared before the save starts, so that further changes do not start another one. A save
        // that fails is not asked for again here.
        _socialUser.SaveBackendUser = false;
        _routines.start(save());
    }
}

void GooglePlaySocialBackendUserSaver::checkIfDue() {
    if (!_checkingBackendUser && _socialUser.SignedIn() && !_socialUser.SocialBackendUserChecked)
        _routines.start(check());
}

/// Looks up the account in the platform's saved game. An unreadable one may still hold an account, so it is not
/// overwritten.
Routine GooglePlaySocialBackendUserSaver::check() {
    Log::info("Checking social backend user | SocialBackendUserSaver");
    _checkingBackendUser = true;
    // No text means that reading failed, and then neither branch runs. Empty text is a successful
    // read without an account, as at a first sign-in, and asks for a save.
    if (const std::optional<QByteArray> text = co_await read(); text) {
        if (const auto account = accountIn(*text))
            _socialUser.SocialBackendUser = account;
        else
            _socialUser.SaveBackendUser = true;
    }
    _checkingBackendUser = false;
    // Set last, so that whoever waits for it finds the account already published. It is set after
    // a failed read too, which ends the search for this sign-in.
    _socialUser.SocialBackendUserChecked = true;
}

Async<std::optional<QByteArray>> GooglePlaySocialBackendUserSaver::read() {
    const auto game = co_await _savedGames.OpenGameData(SAVE_FILE_NAME);
    if (!game.ok()) {
        Log::info("Opening save file from google play services backend for load failed! " + enumName(game.status));
        co_return std::nullopt;
    }
    Log::info("Successfully opened load connection to google play services backend! " + enumName(game.status));
    const auto data = co_await _savedGames.LoadGameData(game.value);
    if (data.ok()) co_return data.value;
    Log::info("onBackenUserLoaded | Loading backend user from google play services backend failed! " +
              enumName(data.status));
    co_return std::nullopt;
}

Routine GooglePlaySocialBackendUserSaver::save() {
    const auto game = co_await _savedGames.OpenGameData(SAVE_FILE_NAME);
    if (!game.ok())
        co_return Log::info("Opening save file from google play services backend for save failed! " +
                            enumName(game.status));
    const QByteArray text = toJson(CloudAccount{_backendUser.UserId, _backendUser.CurrentPin.get()});
    const auto committed = co_await _savedGames.SaveGame(game.value, text, _time.sinceStart);
    if (!committed.ok())
        co_return Log::info("onSaved | Saving backend user to google play services backend failed! " +
                            enumName(committed.status));
    // Built from the written text and not from the BackendUser, which may have changed while the
    // platform was saving.
    _socialUser.SocialBackendUser = accountIn(text);
    _socialUser.SocialBackendUserChecked = true;
}

}
