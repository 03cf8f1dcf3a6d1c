#include "engine/device/NetworkState.h"

#include <QNetworkInformation>

namespace Quillmere {

NetworkState::NetworkState(bool isNeeded) : _isNeeded(isNeeded) {
    if (isNeeded) QNetworkInformation::loadBackendByFeatures(QNetworkInformation::Feature::Reachability);
}

bool NetworkState::isConnected() const {
    // Qt keeps its information for the whole process, also after the player has changed to the game's own server.
    const auto* information = _isNeeded ? QNetworkInformation::instance() : nullptr;
    // Without a NetworkManager Qt asks GLib, and then never hears that the network has changed.
    if (!information || information->backendName() == QLatin1String("glib")) return true;
    return information->reachability() != QNetworkInformation::Reachability::Disconnected;
}

}
