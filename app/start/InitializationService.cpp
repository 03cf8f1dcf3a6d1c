#include "app/start/InitializationService.h"

#include "core/cheats/CheatSettings.h"
#include "core/configuration/Config.h"
#include "core/connectivity/Connection.h"
#include "core/restart/RestartService.h"
#include "core/time/TimeSyncService.h"
#include "engine/device/Device.h"
#include "engine/device/Log.h"
#include "engine/scene/Scenes.h"
#include "engine/storage/Preferences.h"
#include "online/account/AuthenticationService.h"
#include "online/backend/RequestHandler.h"
#include "online/configuration/ConfigLoader.h"
#include "state/ConfigService.h"
#include "state/saving/LocalDataRepository.h"
#include "state/saving/RemoteSaveLoadService.h"
#include "ui/texts/Localizer.h"

#include <QElapsedTimer>

namespace Quillmere {

namespace {

QString yesOrNo(bool value) { return value ? "True" : "False"; }

/// Says in one line how long each step of the start took.
class StepTimes {
public:
    StepTimes() { _timer.start(); }
    void end(const char* step) { _steps << QStringLiteral("%1 %2 ms").arg(QLatin1String(step)).arg(_timer.restart()); }
    QString text() const { return _steps.join(", "); }

private:
    QElapsedTimer _timer;
    QStringList _steps;
};

}

void InitializationService::Construct(Connection& connection, ConfigLoader& configLoader, ConfigService& config,
                                      RequestHandler& requests, TimeSyncService& time,
                                      AuthenticationService& authentication, BackendUser& user, SocialUser& socialUser,
                                      ProtectedPreferences& preferences, LocalDataRepository& earlierInstallation,
                                      RemoteSaveLoadService& saves, Localizer& localizer, Scenes& scenes,
                                      RestartService& restart, const Device& device, const CheatSettings* cheats) {
    _connection = &connection;
    _configLoader = &configLoader;
    _config = &config;
    _requests = &requests;
    _time = &time;
    _authentication = &authentication;
    _user = &user;
    _socialUser = &socialUser;
    _preferences = &preferences;
    _earlierInstallation = &earlierInstallation;
    _saves = &saves;
    _localizer = &localizer;
    _scenes = &scenes;
    _restart = &restart;
    _device = &device;
    _usesStaging = cheats && cheats->CheatsEnabled;
}

void InitializationService::enabled() {
    _connection->OnConnectivityChange.add(this, &InitializationService::onConnectionChange);
    _configLoader->OnVersion.add(*this, [this](const Version& version) { setVersionInfo(version.ToString()); });
    _configLoader->OnError.add(*this, [this] {
        Log::error("Config Load Error");
        show(StartStatus::TryAgain);
    });
    _configLoader->OnUpgradeNeeded.add(*this, [this] {
        Log::error("Game Upgrade Needed");
        show(StartStatus::PleaseUpgrade);
    });
}

void InitializationService::started() {
    // The connection may have been found while the splash was shown.
    onConnectionChange({_connection->IsConnected(), _connection->IsServerReachable()});
}

void InitializationService::onConnectionChange(const ConnectivityChangedEventArgs& state) {
    if (state.IsConnected && state.IsServerReachable) {
        initialize();
    } else if (!_isInitialized) {
        // The answers of an attempt without a connection would be worth nothing.
        _attempt.stop();
        show(StartStatus::Undefined);
    }
}

void InitializationService::initialize() {
    if (!_isInitialized && !_attempt.running()) _attempt = start(attempt());
}

Routine InitializationService::attempt() {
    StepTimes times;
    show(StartStatus::LoadingConfig);
    setVersionInfo(" --- ");

    const bool isConfigured = co_await _configLoader->Load();
    if (!isConfigured) co_return;
    Log::info("Config Loaded");
    const BackendConfig& servers = _config->Config().backendConfig;
    const ServerConfig& server = _usesStaging ? *servers.stagingConfig : *servers.liveConfig;
    Log::info("ServerConfig " + server.serverUrl);
    _requests->InitializeServer(server.serverUrl, server.serverPort);
    times.end("configuration");

    _time->SyncTime();
    co_await whileTrue([this] { return _time->IsSyncing(); });
    if (!_time->IsSynced()) {
        Log::error("Time Sync Error");
        co_return show(StartStatus::TryAgain);
    }
    Log::info("Time Synced");
    times.end("clock");

    bool isReady = false;
    for (double pause = 1; !isReady; pause *= 2) {
        const Login outcome = co_await login();
        if (outcome == Login::Refused) {
            Log::error("User not authenticated, stopping login.");
            co_return show(StartStatus::WrongCredentials);
        }
        times.end("login");
        co_await until([this] { return _socialUser->BackendUserDifferenceHandled.get(); });
        if (outcome != Login::Failed) isReady = co_await obtainSaveDocument();
        if (isReady || _status == StartStatus::PleaseUpgrade) break;
        if (pause > 4) co_return show(StartStatus::TryAgain);
        co_await realSeconds(pause);
    }
    if (!isReady) co_return;
    times.end("save document");

    Log::info("loadSaveData _localizer.IsReady " + yesOrNo(_localizer->IsReady()));
    co_await until([this] { return _localizer->IsReady(); });
    times.end("texts");
    Log::info("The game is ready: " + times.text() + ".");
    continueToBase();
}

Async<InitializationService::Login> InitializationService::login() {
    co_await until([this] { return _socialUser->SocialBackendUserChecked.get(); });
    if (adoptAccountSwitch()) co_return Login::Accepted;
    if (_authentication->TryAuthenticate()) {
        const LoginOutcome outcome = co_await _authentication->IsCurrentUserValid();
        co_return outcome == LoginOutcome::Accepted ? Login::Accepted
        : outcome == LoginOutcome::Refused          ? Login::Refused
                                                    : Login::Failed;
    }
    const bool isKnownToPlatform = _authentication->TryAuthenticateWithSocialBackendUser();
    Log::info("Logged in with social backend user: " + yesOrNo(isKnownToPlatform));
    if (isKnownToPlatform) co_return Login::Accepted;
    const bool isCreated = co_await _authentication->CreateNewAccount();
    if (!isCreated) co_return Login::Failed;
    _userWithoutDocument = _user->UserId;
    co_return Login::Accepted;
}

/// Another account, which the player chose before the game restarted.
bool InitializationService::adoptAccountSwitch() {
    const QString id = "LOGINSERVICE_USER_ID", pin = "LOGINSERVICE_USER_PIN", token = "LOGINSERVICE_USER_TOKEN";
    for (const QString& key : {id, pin, token})
        if (!_preferences->has(key)) return false;
    _socialUser->SocialBackendUser = nullptr;
    _authentication->SetAuthenticatedUser(_preferences->read(id), _preferences->read(pin), _preferences->read(token));
    _socialUser->SaveBackendUser = true;
    // Only now: whatever happens, the account is stored somewhere.
    for (const QString& key : {id, pin, token})
        _preferences->remove(key);
    _preferences->save();
    return true;
}

Async<bool> InitializationService::obtainSaveDocument() {
    if (_user->UserId.get() == _userWithoutDocument) co_return co_await uploadFirstDocument();
    bool isNew = false;
    const Subscription nothingStored = _saves->OnNothingStored.subscribe([&isNew] { isNew = true; });
    const Subscription newerGame = _saves->OnUpgradeNeeded.subscribe([this] { show(StartStatus::PleaseUpgrade); });
    co_await _saves->InitialLoad();
    if (isNew) co_return co_await uploadFirstDocument();
    co_return _saves->IsLoaded();
}

/// A new account goes on with what an earlier installation left on this device.
Async<bool> InitializationService::uploadFirstDocument() {
    bool arrived = false;
    const Subscription saved = _saves->OnSavingSucceeded.subscribe([&arrived] { arrived = true; });
    _saves->Initialize(_earlierInstallation->Data());
    co_await _saves->InitialSave();
    if (arrived) _userWithoutDocument.clear();
    co_return arrived;
}

void InitializationService::continueToBase() {
    Log::info("continueToBase");
    _isInitialized = true;
    _time->AutoResync = true;
    _scenes->load("Base", {.single = true});
}

void InitializationService::createNewAccount() {
    if (!_attempt.running()) _attempt = start(replaceAccount());
}

Routine InitializationService::replaceAccount() {
    setBusy(true);
    // Without a new account the old one is still in place, and its save must stay as it is.
    bool isReplaced = co_await _authentication->CreateNewAccount();
    if (isReplaced) isReplaced = co_await uploadFirstDocument();
    setBusy(false);
    if (isReplaced) _restart->RestartApp();
}

void InitializationService::upgrade() {
    _configLoader->Upgrade();
    quitGame();
}

void InitializationService::quitGame() { _device->quit(); }

void InitializationService::show(StartStatus status) {
    _status = status;
    emit changed();
}

void InitializationService::setBusy(bool busy) {
    _busy = busy;
    emit changed();
}

void InitializationService::setVersionInfo(const QString& configVersion) {
    _versionText = "GV " + _device->version + " / CV " + configVersion;
    emit changed();
}

}
