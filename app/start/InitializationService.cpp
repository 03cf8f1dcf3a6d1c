#include "app/start/InitializationService.h"

#include "app/start/BaseLoader.h"
#include "app/start/Entrance.h"
#include "core/configuration/Config.h"
#include "core/configuration/TallowbyConfig.h"
#include "core/connectivity/Connection.h"
#include "core/restart/RestartService.h"
#include "core/time/TimeSyncService.h"
#include "engine/device/Device.h"
#include "engine/device/Log.h"
#include "online/configuration/ConfigLoader.h"
#include "server/ServerInUse.h"

#include <QElapsedTimer>

namespace Quillmere {

namespace {

/// Logs the duration of each step of the start in one line.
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

void InitializationService::Construct(Connection& connection, ConfigLoader& configLoader, TimeSyncService& time,
                                      Entrance& entrance, BaseLoader& base, RestartService& restart,
                                      ServerInUse& server, const Device& device) {
    _connection = &connection;
    _configLoader = &configLoader;
    _time = &time;
    _entrance = &entrance;
    _base = &base;
    _restart = &restart;
    _server = &server;
    _device = &device;
}

void InitializationService::enabled() {
    const auto* maker = container().find<TallowbyConfig>();
    _inStore = maker && !maker->storeUrl.isEmpty();
    _connection->OnConnectivityChange.add(this, &InitializationService::onConnectionChange);
    _configLoader->OnVersion.add(*this, [this](const Version& version) { setVersionInfo(version.ToString()); });
    _configLoader->OnLoadFinished.add(*this, [this](const Config& config) {
        Log::info("Config Loaded");
        _entrance->ChooseServer(config.backendConfig);
    });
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
        // Without a connection the attempt cannot succeed, so it is stopped.
        _attempt.stop();
        setBusy(false);
        show(StartStatus::Undefined);
    }
}

void InitializationService::tryAgain() {
    // If the server had not started, this run has no address of it, so the game must restart.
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

    const bool isConfigured = co_await _configLoader->Load();
    if (!isConfigured) co_return;
    _missingServer.clear();
    show(StartStatus::LoadingConfig);
    times.end("configuration");

    _time->SyncTime();
    co_await whileTrue([this] { return _time->IsSyncing(); });
    if (!_time->IsSynced()) {
        Log::error("Time Sync Error");
        co_return fail();
    }
    Log::info("Time Synced");
    times.end("clock");

    const StartStatus obstacle = co_await _entrance->Enter();
    if (obstacle == StartStatus::TryAgain) co_return fail();
    if (obstacle != StartStatus::Undefined) co_return show(obstacle);
    times.end("login and save document");
    Log::info("The save document is here: " + times.text() + ".");
    continueToBase();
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
    const bool isReplaced = co_await _entrance->BeginAnew();
    setBusy(false);
    if (isReplaced) _restart->RestartApp();
}

void InitializationService::upgrade() {
    _configLoader->Upgrade();
    quitGame();
}

void InitializationService::quitGame() { _device->quit(); }

void InitializationService::fail() {
    _unwritableFolder = _entrance->UnwritableFolder();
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
