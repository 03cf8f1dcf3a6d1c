#pragma once

#include "engine/events/Event.h"
#include "engine/routines/Routine.h"

#include <limits>

namespace Quillmere {

class NetworkState;

/// Asks whether the game server answers. The client of the backend implements this.
class ServerProbe {
public:
    virtual ~ServerProbe() = default;

    /// Whether this device has an account. Without one the server is not asked.
    virtual bool HasAccount() const = 0;
    virtual Async<bool> Answers() = 0;
};

struct ConnectivityChangedEventArgs {
    bool IsConnected = false;
    bool IsServerReachable = false;

    bool operator==(const ConnectivityChangedEventArgs&) const = default;
};

/// Watches whether the device has a network and whether the game server answers.
class Connection {
public:
    /// In seconds.
    struct Settings {
        double checkInterval = 1;
        double checkServerInterval = 60;
        /// The shorter interval while the server does not answer, for the player is waiting for it.
        double checkMissingServerInterval = 3;
    };

    Connection(Routines& routines, const NetworkState& network, ServerProbe& server,
               const Settings* settings = nullptr);
    /// Starts watching. The first report comes one interval later, even when nothing has changed.
    void Initialize();

    bool IsConnected() const;
    bool IsServerReachable() const { return _serverReachable; }
    /// Raised only when one of them changes.
    Event<const ConnectivityChangedEventArgs&> OnConnectivityChange;

    /// Asks the server. The answer is reported with the next regular check.
    void CheckIsServerReachable();
    /// Checks and reports at once, for a player who does not want to wait. The server is asked at most once an
    /// interval.
    void CheckReachability();

private:
    Routine watchChanges();
    Routine watchServer();
    Routine askServer();
    Routine askAndReport();
    void reportChange();

    const Clock& _clock;
    const NetworkState& _network;
    ServerProbe& _server;
    const Settings _settings;
    bool _serverReachable = true;
    ConnectivityChangedEventArgs _reported;
    double _lastForcedCheck = -std::numeric_limits<double>::infinity();
    RoutineOwner _routines;
};

}
