/*
 * Copies the connection's state into the properties and announces each update with one signal.
 */
#include "core/connectivity/ConnectionStatus.h"

#include "core/connectivity/Connection.h"

namespace Quillmere {

void ConnectionStatus::Construct(Connection& connection) {
    connection.OnConnectivityChange.add(this, &ConnectionStatus::AdaptView);
    // The event brings only later changes, so the present state is fetched here.
    AdaptView({connection.IsConnected(), connection.IsServerReachable()});
}

void ConnectionStatus::AdaptView(const ConnectivityChangedEventArgs& state) {
    _connected = state.IsConnected;
    _serverReachable = state.IsServerReachable;
    emit changed();
}

}
