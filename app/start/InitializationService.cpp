/*
 * Drives the start through configuration, clock, login and save document to the main scene. A
 * usable connection begins the attempt and a lost one stops it, until _isInitialized marks the
 * start as done. The routine handle _attempt is shared with the replacement of the account, so
 * that the two do not overlap. Events and failures set a status and a trouble word and emit
 * changed for the looks. With a shared server, a second routine reports long silence, and failures
 * repeat the attempt after a short wait.
 */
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
#include "engine/scene/Stage.h"
#include "engine/window/Lifecycle.h"
#include "online/backend/RequestHandler.h"
#include "online/configuration/ConfigLoader.h"
#include "server/ServerInUse.h"

#include <QElapsedTimer>

namespace Quillmere {

namespace {

/// Logs the duration of each step of the start in one line.
class StepTimes {
public:
    StepTimes() { _timer.start(); }
    // restart() returns the elapsed time and begins anew, so each step counts from the end of the
    // one before.
    void end(const char* step) { _steps << QStringLiteral("%1 %2 ms").arg(QLatin1String(step)).arg(_timer.restart()); }
    QString text() const { return _steps.join(", "); }

private:
    QElapsedTimer _timer;
    QStringList _steps;
};

// Turns the last HTTP status into a word for the looks, where 0 means that no answer came.
QString troubleOf(int serverStatus) {
    switch (serverStatus) {
    case 0:
    // With these a proxy answers for a server that does not.
    case 502:
    case 503:
    case 504:
        return "silent";
    case 429:
        return "crowded";
    case 507:
        return "full";
    default:
        // An answer below 400 that still led to a failure is unusable, such as a 200, while a 404
        // or 500 is failing.
        return serverStatus < 400 ? "unusable" : "failing";
    }
}

}

void InitializationService::Construct(Connection& connection, ConfigLoader& configLoader, TimeSyncService& time,
                                      Entrance& entrance, BaseLoader& base, RestartService& restart,
                                      ServerInUse& server, const Device& device, const RequestHandler& requests,
                                      Lifecycle& lifecycle) {
    _connection = &connection;
    _configLoader = &configLoader;
    _time = &time;
    _entrance = &entrance;
    _base = &base;
    _restart = &restart;
    _server = &server;
    _device = &device;
    _requests = &requests;
    // Stays empty with the game's own server, and the methods below take an empty address to mean
    // just that.
    if (!server.isOwn()) _sharedServer = server.url();
    const auto watchSleep = [this] { _sleepWatch.begin(stage().frames()); };
    lifecycle.resumed.add(*this, watchSleep);
    // The watch must also begin now, since the first resume may be far off.
    watchSleep();
}

void InitializationService::enabled() {
    const auto* maker = container().find<TallowbyConfig>();
    _inStore = maker && !maker->storeUrl.isEmpty();
    _connection->OnConnectivityChange.add(this, &InitializationService::onConnectionChange);
    _configLoader->OnVersion.add(*this, [this](const Version& version) { setVersionInfo(version.ToString()); });
    _configLoader->OnLoadFinished.add(*this, [this](const Config& config) {
        Log::info("Config Loaded");
        // The configuration names the servers, so the choice waits for its arrival.
        _entrance->ChooseServer(config.backendConfig);
    });
    _configLoader->OnError.add(*this, [this](int serverStatus) {
        Log::error("Config Load Error");
        fail(serverStatus);
    });
    _configLoader->OnUpgradeNeeded.add(*this, [this] {
        Log::error("Game Upgrade Needed");
        show(StartStatus::PleaseUpgrade);
    });
}

void InitializationService::started() {
    // After a kingdom that could not be opened, the start counts as done, so that a connection
    // change does not begin it again behind the message.
    _isInitialized = _base->HasFailed();
    if (_isInitialized) return show(StartStatus::ClosedKingdom);
    // The connection may have been found while the splash was shown.
    onConnectionChange({_connection->IsConnected(), _connection->IsServerReachable()});
}

void InitializationService::frame(double) {
    // The mark stays until tryAgain() clears it, so a sleep during an earlier step still counts
    // when the attempt checks it.
    if (!_sleepWatch.secondsAwake(stage().frames())) _hasSlept = true;
}

void InitializationService::onConnectionChange(const ConnectivityChangedEventArgs& state) {
    if (state.IsConnected && state.IsServerReachable) {
        initialize();
    } else if (!_isInitialized) {
        // Without a connection the attempt cannot succeed, so it is stopped.
        _attempt.stop();
        // This routine runs apart from the attempt and would otherwise still report its trouble
        // later.
        _silence.stop();
        setBusy(false);
        show(StartStatus::Undefined);
        // Must follow show(), which clears the trouble for this status.
        if (!_sharedServer.isEmpty() && state.IsConnected) showTrouble(troubleOf(0));
    }
}

void InitializationService::tryAgain() {
    // Asking again shows that the player is here, so an earlier sleep no longer holds back the
    // start.
    _hasSlept = false;
    // If the server had not started, this run has no address of it, so the game must restart.
    if (_base->HasFailed() || _server->startAgain()) return _restart->RestartApp();
    initialize();
}

void InitializationService::playOwnKingdom() {
    _server->useOwn();
    _restart->RestartApp();
}

void InitializationService::initialize() {
    // Connection changes and timed retries may call this at any moment; it does nothing while a
    // routine runs or after the start is done.
    if (!_isInitialized && !_attempt.running()) _attempt = start(attempt());
}

Routine InitializationService::attempt() {
    StepTimes times;
    show(StartStatus::LoadingConfig);
    setVersionInfo(" --- ");

    watchSilence();
    const bool isConfigured = co_await _configLoader->Load();
    _silence.stop();
    // The handlers from enabled() show the reason, so no status is set here.
    if (!isConfigured) co_return;
    times.end("configuration");

    watchSilence();
    _time->SyncTime();
    // The end of syncing does not mean success, which is why IsSynced() is asked afterwards.
    co_await whileTrue([this] { return _time->IsSyncing(); });
    _silence.stop();
    if (!_time->IsSynced()) {
        Log::error("Time Sync Error");
        co_return fail(_requests->LastStatus());
    }
    Log::info("Time Synced");
    times.end("clock");

    // Computers also wake by themselves, and the player may be playing on another device by then. Going on would take
    // the kingdom away from there.
    if (_hasSlept && !_sharedServer.isEmpty()) {
        // Avoids fail(), whose timed retry would go on without the player.
        showTrouble({});
        co_return show(StartStatus::TryAgain);
    }

    // The player reads at once what is wrong with a shared server, and the whole start is then repeated.
    const EntranceResult entrance = co_await _entrance->Enter(_sharedServer.isEmpty());
    // Only TryAgain goes through fail() and may be repeated; other statuses are just shown.
    if (entrance.status == StartStatus::TryAgain) co_return fail(entrance.serverStatus);
    if (entrance.status != StartStatus::Undefined) co_return show(entrance.status);
    times.end("login and save document");
    Log::info("The save document is here: " + times.text() + ".");
    continueToBase();
}

void InitializationService::watchSilence() {
    // Called for each of the two waits, so the six seconds count anew for the clock.
    if (!_sharedServer.isEmpty()) _silence = start(nameSilentServer());
}

/// Tells the player why the game waits, long before the requests for the configuration or the time are given up.
Routine InitializationService::nameSilentServer() {
    constexpr double longestSilence = 6;
    co_await realSeconds(longestSilence);
    showTrouble(troubleOf(0));
}

void InitializationService::continueToBase() {
    Log::info("continueToBase");
    // Set before Base loads, so that a connection change can no longer stop or repeat the start.
    _isInitialized = true;
    _time->AutoResync = true;
    showTrouble({});
    _base->Load();
}

void InitializationService::createNewAccount() {
    // Does nothing during a login, which could otherwise work with the account that is being
    // replaced.
    if (!_attempt.running()) _attempt = start(replaceAccount());
}

Routine InitializationService::replaceAccount() {
    setBusy(true);
    const bool isReplaced = co_await _entrance->BeginAnew();
    setBusy(false);
    // The restart takes the new account through the whole start. If none was created, the screen
    // just stops being busy.
    if (isReplaced) _restart->RestartApp();
}

void InitializationService::upgrade() {
    _configLoader->Upgrade();
    quitGame();
}

void InitializationService::quitGame() { _device->quit(); }

void InitializationService::fail(int serverStatus) {
    // Read before show() emits its signal, so that the looks find the current folder.
    _unwritableFolder = _entrance->UnwritableFolder();
    show(StartStatus::TryAgain);
    // A 503 from a shared server shows as silent and is tried again. With the own server or an
    // unwritable folder, the trouble stays empty and no retry is planned.
    const bool isServersFault = _unwritableFolder.isEmpty() && !_sharedServer.isEmpty();
    showTrouble(isServersFault ? troubleOf(serverStatus) : QString());
    if (isServersFault) start(askAgain());
}

Routine InitializationService::askAgain() {
    // The attempt that called fail() still runs at that moment, so initialize() would do nothing
    // without this wait.
    co_await realSeconds(3);
    initialize();
}

void InitializationService::show(StartStatus status) {
    _status = status;
    const bool isOnTheWay = status == StartStatus::LoadingConfig || status == StartStatus::TryAgain;
    // The trouble outlasts LoadingConfig and TryAgain, so the player can still read the reason
    // while the game retries.
    if (!isOnTheWay) _serverTrouble.clear();
    emit changed();
}

void InitializationService::showTrouble(const QString& trouble) {
    _serverTrouble = trouble;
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
