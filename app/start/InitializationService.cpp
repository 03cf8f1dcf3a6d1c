#include "app/start/InitializationService.h"

#include "app/start/BaseLoader.h"
#include "app/start/SaveRecovery.h"
#include "core/cheats/CheatSettings.h"
#include "core/configuration/Config.h"
#include "core/configuration/TallowbyConfig.h"
#include "core/connectivity/Connection.h"
#include "core/restart/RestartService.h"
#include "core/time/TimeSyncService.h"
#include "engine/device/Device.h"
#include "engine/device/Log.h"
#include "engine/storage/Preferences.h"
#include "online/account/AccountSwitch.h"
#include "online/account/AuthenticationService.h"
#include "online/backend/RequestHandler.h"
#include "online/configuration/ConfigLoader.h"
#include "online/signin/SocialBackendUserDifferenceHandler.h"
#include "server/ServerInUse.h"
#include "state/saving/DocumentCheck.h"
#include "state/saving/LocalDataRepository.h"
#include "state/saving/RemoteSaveLoadService.h"
#include "ui/texts/Localizer.h"

#include <QElapsedTimer>
#include <QTemporaryFile>

namespace Quillmere {

namespace {

QString yesOrNo(bool value) { return value ? "True" : "False"; }

bool hasRoom(const DataFolder& folder) {
    const QByteArray aboutOneSave(256 * 1024, 'x');
    QTemporaryFile file(folder.path("trial"));
    return file.open() && file.write(aboutOneSave) == aboutOneSave.size() && file.flush();
}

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

void InitializationService::Construct(Connection& connection, ConfigLoader& configLoader, RequestHandler& requests,
                                      TimeSyncService& time, AuthenticationService& authentication, BackendUser& user,
                                      SocialUser& socialUser, ProtectedPreferences& preferences,
                                      LocalDataRepository& earlierInstallation, RemoteSaveLoadService& saves,
                                      Localizer& localizer, BaseLoader& base, RestartService& restart,
                                      ServerInUse& server, SaveRecovery& recovery, const DataFolder& folder,
                                      const Device& device, const CheatSettings* cheats) {
    _connection = &connection;
    _configLoader = &configLoader;
    _requests = &requests;
    _time = &time;
    _authentication = &authentication;
    _user = &user;
    _socialUser = &socialUser;
    _preferences = &preferences;
    _earlierInstallation = &earlierInstallation;
    _saves = &saves;
    _localizer = &localizer;
    _base = &base;
    _restart = &restart;
    _server = &server;
    _recovery = &recovery;
    _folder = &folder;
    _device = &device;
    _usesStaging = cheats && cheats->CheatsEnabled;
}

void InitializationService::enabled() {
    const auto* maker = container().find<TallowbyConfig>();
    _inStore = maker && !maker->storeUrl.isEmpty();
    _connection->OnConnectivityChange.add(this, &InitializationService::onConnectionChange);
    _configLoader->OnVersion.add(*this, [this](const Version& version) { setVersionInfo(version.ToString()); });
    _configLoader->OnError.add(*this, [this] {
        Log::error("Config Load Error");
        fail();
    });
    _configLoader->OnUpgradeNeeded.add(*this, [this] {
        Log::error("Game Upgrade Needed");
        show(StartStatus::PleaseUpgrade);
    });
}

void InitializationService::started() {
    _isInitialized = _base->HasFailed();
    if (_isInitialized) return show(StartStatus::ClosedKingdom);
    // The connection may have been found while the splash was shown.
    onConnectionChange({_connection->IsConnected(), _connection->IsServerReachable()});
}

void InitializationService::onConnectionChange(const ConnectivityChangedEventArgs& state) {
    if (state.IsConnected && state.IsServerReachable) {
        initialize();
    } else if (!_isInitialized) {
        // The answers of an attempt without a connection would be worth nothing.
        _attempt.stop();
        setBusy(false);
        show(StartStatus::Undefined);
    }
}

void InitializationService::tryAgain() {
    // This run was given no address for a server that had not started.
    if (_base->HasFailed() || _server->startAgain()) return _restart->RestartApp();
    initialize();
}

void InitializationService::playOwnKingdom() {
    _server->useOwn();
    _restart->RestartApp();
}

void InitializationService::initialize() {
    if (!_isInitialized && !_attempt.running()) _attempt = start(attempt());
}

Routine InitializationService::attempt() {
    StepTimes times;
    show(StartStatus::LoadingConfig);
    setVersionInfo(" --- ");

    // ConfigService keeps the first document that it reads, so it must not be asked before the last attempt is through.
    ServerConfig server;
    const Subscription loaded = _configLoader->OnLoadFinished.subscribe([this, &server](const Config& config) {
        server = _usesStaging ? *config.backendConfig.stagingConfig : *config.backendConfig.liveConfig;
    });
    const bool isConfigured = co_await _configLoader->Load();
    if (!isConfigured) co_return;
    _missingServer.clear();
    show(StartStatus::LoadingConfig);
    Log::info("Config Loaded");
    Log::info("ServerConfig " + server.serverUrl);
    _requests->InitializeServer(server.serverUrl, server.serverPort);
    times.end("configuration");

    _time->SyncTime();
    co_await whileTrue([this] { return _time->IsSyncing(); });
    if (!_time->IsSynced()) {
        Log::error("Time Sync Error");
        co_return fail();
    }
    Log::info("Time Synced");
    times.end("clock");

    for (double pause = 1;; pause *= 2) {
        const Login outcome = co_await enter();
        if (outcome == Login::Accepted) break;
        if (outcome == Login::Refused) {
            Log::error("User not authenticated, stopping login.");
            co_return show(StartStatus::WrongCredentials);
        }
        const bool isTold = _status != StartStatus::LoadingConfig;
        if (isTold) co_return;
        if (pause > 8 || !hasRoom(*_folder)) co_return fail();
        co_await realSeconds(pause);
    }
    times.end("login and save document");

    Log::info("loadSaveData _localizer.IsReady " + yesOrNo(_localizer->IsReady()));
    co_await until([this] { return _localizer->IsReady(); });
    times.end("texts");
    Log::info("The game is ready: " + times.text() + ".");
    continueToBase();
}

/// Accepted when there is an account and its save document.
Async<InitializationService::Login> InitializationService::enter() {
    try {
        _recovery->mendWhatStartsFailOf();
        const Login outcome = co_await login();
        if (outcome == Login::Refused) co_return outcome;
        co_await container().get<SocialBackendUserDifferenceHandler>().untilHandled();
        if (outcome == Login::Failed) co_return outcome;
        const bool hasDocument = co_await obtainSaveDocument();
        if (!hasDocument) co_return Login::Failed;
        _recovery->beginOpening();
        co_return Login::Accepted;
    } catch (const std::exception& error) {
        Log::error(error.what());
        co_return Login::Failed;
    }
}

Async<InitializationService::Login> InitializationService::login() {
    co_await until([this] { return _socialUser->SocialBackendUserChecked.get(); });
    if (adoptAccountSwitch()) co_return Login::Accepted;
    if (_authentication->TryAuthenticate()) {
        const LoginOutcome outcome = co_await _authentication->IsCurrentUserValid();
        if (outcome != LoginOutcome::Refused)
            co_return outcome == LoginOutcome::Accepted ? Login::Accepted : Login::Failed;
        if (_recovery->takeUpAccount()) co_return Login::Accepted;
        if (!_recovery->giveUpAccount()) co_return Login::Refused;
        co_return co_await createAccount();
    }
    const bool isKnownToPlatform = _authentication->TryAuthenticateWithSocialBackendUser();
    Log::info("Logged in with social backend user: " + yesOrNo(isKnownToPlatform));
    if (isKnownToPlatform || _recovery->takeUpAccount()) co_return Login::Accepted;
    co_return co_await createAccount();
}

Async<InitializationService::Login> InitializationService::createAccount() {
    const bool isCreated = co_await _authentication->CreateNewAccount();
    if (!isCreated) co_return Login::Failed;
    _userWithoutDocument = _user->UserId;
    co_return Login::Accepted;
}

/// Another account, which the player chose before the game restarted.
bool InitializationService::adoptAccountSwitch() {
    const QString id = AccountSwitch::UserIdPreferenceKey, pin = AccountSwitch::UserPinPreferenceKey,
                  token = AccountSwitch::UserTokenPreferenceKey;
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
    bool isNew = false, isUnreadable = false;
    const Subscription failed = _saves->OnLoadingFailed.subscribe(
        [&isUnreadable](const RequestError& error) { isUnreadable = error.errorType == RequestError::InternalError; });
    const Subscription nothingStored = _saves->OnNothingStored.subscribe([&isNew] { isNew = true; });
    const Subscription newerGame = _saves->OnUpgradeNeeded.subscribe([this] { show(StartStatus::PleaseUpgrade); });
    co_await _saves->InitialLoad();
    if (isUnreadable && !_recovery->mendUnreadableDocument()) show(StartStatus::UnreadableSave);
    if (!isNew) co_return _saves->IsLoaded() && !_recovery->mendRecords();
    if (_recovery->mendMissingDocument()) co_return false;
    co_return co_await uploadFirstDocument();
}

/// A new account goes on with what an earlier installation left on this device.
Async<bool> InitializationService::uploadFirstDocument() {
    bool arrived = false;
    const Subscription saved = _saves->OnSavingSucceeded.subscribe([&arrived] { arrived = true; });
    const Subscription failed = _saves->OnSavingFailed.subscribe(
        [](const RequestError& error) { Log::error("The first save failed: " + error.message); });
    LocalData document = _earlierInstallation->Data();
    // Uploads that failed have been counted too.
    document.Increment = std::max(document.Increment, _saves->Document().Increment);
    _saves->Initialize(std::move(document));
    if (isFromNewerGame(_saves->Document())) {
        show(StartStatus::PleaseUpgrade);
        co_return false;
    }
    _recovery->putAsideUnreadableRecords();
    co_await _saves->InitialSave();
    if (arrived) _userWithoutDocument.clear();
    co_return arrived;
}

void InitializationService::continueToBase() {
    Log::info("continueToBase");
    _isInitialized = true;
    _time->AutoResync = true;
    _base->Load();
}

void InitializationService::createNewAccount() {
    if (!_attempt.running()) _attempt = start(replaceAccount());
}

Routine InitializationService::replaceAccount() {
    setBusy(true);
    // Without a new account the old one is still in place, and its save must stay as it is.
    const bool isReplaced = co_await _authentication->CreateNewAccount();
    // If this upload fails, the next start finds an account without a document and tries again.
    if (isReplaced) co_await uploadFirstDocument();
    setBusy(false);
    if (isReplaced) _restart->RestartApp();
}

void InitializationService::upgrade() {
    _configLoader->Upgrade();
    quitGame();
}

void InitializationService::quitGame() { _device->quit(); }

void InitializationService::fail() {
    _unwritableFolder = hasRoom(*_folder) ? QString() : _folder->path("").chopped(1);
    const bool isOthersFault = _unwritableFolder.isEmpty() && !_server->isOwn();
    _missingServer = isOthersFault ? _server->url() : QString();
    show(StartStatus::TryAgain);
    if (isOthersFault) start(askAgain());
}

Routine InitializationService::askAgain() {
    co_await realSeconds(3);
    initialize();
}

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
