#pragma once

#include "app/start/StartStatus.h"
#include "engine/frame/SleepWatch.h"
#include "engine/scene/Component.h"

namespace Quillmere {

class BaseLoader;
class ConfigLoader;
class Connection;
class Entrance;
class Lifecycle;
class RequestHandler;
class RestartService;
class ServerInUse;
class TimeSyncService;
struct ConnectivityChangedEventArgs;
struct Device;

/// Runs the steps of the start: configuration, server, clock, account, save document, texts. One attempt is one
/// routine, and none begins while another runs.
class InitializationService : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::StartStatus status MEMBER _status NOTIFY changed)
    Q_PROPERTY(QString versionText MEMBER _versionText NOTIFY changed)
    /// The path of the data folder if the start has failed because nothing can be written there.
    Q_PROPERTY(QString unwritableFolder MEMBER _unwritableFolder NOTIFY changed)
    /// The address of another one's server; empty on the game's own.
    Q_PROPERTY(QString sharedServer MEMBER _sharedServer NOTIFY changed)
    /// The end of the key of the text that tells why the player cannot play on the shared server. The game tries it
    /// again every few seconds, and this stays until it succeeds.
    Q_PROPERTY(QString serverTrouble MEMBER _serverTrouble NOTIFY changed)
    Q_PROPERTY(bool busy MEMBER _busy NOTIFY changed)
    /// Whether the game is in a store, from which a newer version can be installed.
    Q_PROPERTY(bool inStore MEMBER _inStore NOTIFY changed)
public:
    void Construct(Connection& connection, ConfigLoader& configLoader, TimeSyncService& time, Entrance& entrance,
                   BaseLoader& base, RestartService& restart, ServerInUse& server, const Device& device,
                   const RequestHandler& requests, Lifecycle& lifecycle);

    Q_INVOKABLE void tryAgain();
    /// Plays on the game's own server until the program ends.
    Q_INVOKABLE void playOwnKingdom();
    Q_INVOKABLE void upgrade();
    Q_INVOKABLE void quitGame();
    /// Replaces the account that the server refuses by a new one.
    Q_INVOKABLE void createNewAccount();

signals:
    void changed();

protected:
    INJECT(InitializationService)
    void enabled() override;
    void started() override;
    void frame(double seconds) override;

private:
    void onConnectionChange(const ConnectivityChangedEventArgs& state);
    void initialize();
    Routine attempt();
    void watchSilence();
    Routine nameSilentServer();
    Routine replaceAccount();
    void continueToBase();
    void fail(int serverStatus);
    Routine askAgain();
    void show(StartStatus status);
    void showTrouble(const QString& trouble);
    void setBusy(bool busy);
    void setVersionInfo(const QString& configVersion);

    Connection* _connection = nullptr;
    ConfigLoader* _configLoader = nullptr;
    TimeSyncService* _time = nullptr;
    Entrance* _entrance = nullptr;
    BaseLoader* _base = nullptr;
    RestartService* _restart = nullptr;
    ServerInUse* _server = nullptr;
    const Device* _device = nullptr;
    const RequestHandler* _requests = nullptr;

    StartStatus _status = StartStatus::Undefined;
    QString _versionText;
    QString _unwritableFolder;
    QString _sharedServer;
    QString _serverTrouble;
    bool _busy = false;
    bool _inStore = false;
    bool _isInitialized = false;
    SleepWatch _sleepWatch;
    /// Whether the computer has slept since the player has last asked for the start.
    bool _hasSlept = false;
    RoutineHandle _attempt, _silence;
};

}
