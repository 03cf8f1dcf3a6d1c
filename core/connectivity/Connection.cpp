/*
 * Two endless routines share _serverReachable: one compares the state with the last report every
 * checkInterval, the other asks the server when its interval has passed. An answer only changes
 * the field, and listeners hear of it when reportChange next runs. CheckReachability shortens that
 * path by reporting as soon as the answer is there.
 */
#include "core/connectivity/Connection.h"

#include "engine/device/NetworkState.h"
#include "engine/events/Guard.h"

namespace Quillmere {

Connection::Connection(Routines& routines, const NetworkState& network, ServerProbe& server, const Settings* settings)
    : _clock(routines.clock()),
      _network(network),
      _server(server),
      _settings(settings ? *settings : Settings()),
      _reported{!IsConnected(), true},
      _routines(routines) {}

void Connection::Initialize() {
    _routines.start(watchChanges());
    _routines.start(watchServer());
}

bool Connection::IsConnected() const { return _network.isConnected(); }

Routine Connection::watchChanges() {
    while (true) {
        co_await realSeconds(_settings.checkInterval);
        reportChange();
    }
}

Routine Connection::watchServer() {
    double lastCheck = _clock.seconds();
    const auto isDue = [&] {
        // Chosen anew at each look, so a lost server shortens a wait that has already begun from
        // 60 to 3 seconds.
        const double interval = _serverReachable ? _settings.checkServerInterval : _settings.checkMissingServerInterval;
        return _clock.seconds() - lastCheck >= interval;
    };
    while (true) {
        co_await until(isDue);
        lastCheck = _clock.seconds();
        CheckIsServerReachable();
    }
}

void Connection::reportChange() {
    const ConnectivityChangedEventArgs now{IsConnected(), _serverReachable};
    // Stores the new state before listeners run.
    if (now == std::exchange(_reported, now)) return;
    guarded([&] { OnConnectivityChange(now); });
    CheckIsServerReachable();
}

void Connection::CheckIsServerReachable() { _routines.start(askServer()); }

// Without an account Answers() is not called and the server counts as reachable.
Routine Connection::askServer() { _serverReachable = !_server.HasAccount() || co_await _server.Answers(); }

void Connection::CheckReachability() {
    // The first call gets through, since the time since minus infinity is infinite.
    if (_clock.seconds() - _lastForcedCheck < _settings.checkServerInterval) return reportChange();
    _lastForcedCheck = _clock.seconds();
    _routines.start(askAndReport());
}

Routine Connection::askAndReport() {
    co_await askServer();
    reportChange();
}

}
