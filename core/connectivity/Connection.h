#pragma once

#include "engine/events/Event.h"
#include "engine/routines/Routine.h"

#include <limits>

namespace Quillmere {

class NetworkState;

/// Tells whether the game server is there. Whoever talks to it implements this.
class ServerProbe {
public:
    virtual ~ServerProbe() = default;

    /// Without an account on this device there is nothing to ask the server for.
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
        /// While it does not answer: the player waits for it.
        double checkMissingServerInterval = 3;
    };

    Connection(Routines& routines, const NetworkState& network, ServerProbe& server,
               const Settings* settings = nullptr);
    /// The first report comes one interval later, whatever it says.
    void Initialize();

    bool IsConnected() const;
    bool IsServerReachable() const { return _serverReachable; }
    /// Raised only when one of them changes.
    Event<const ConnectivityChangedEventArgs&> OnConnectivityChange;

    /// The answer counts from the next look at the changes on.
    void CheckIsServerReachable();
    /// Looks at once, for a player who does not want to wait. The server is asked once an interval at most.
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
