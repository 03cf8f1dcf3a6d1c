#include "engine/device/NetworkState.h"

#include <QNetworkInformation>

namespace Quillmere {

NetworkState::NetworkState(bool isNeeded) {
    if (isNeeded) QNetworkInformation::loadBackendByFeatures(QNetworkInformation::Feature::Reachability);
}

bool NetworkState::isConnected() const {
    const auto* information = QNetworkInformation::instance();
    return !information || information->reachability() != QNetworkInformation::Reachability::Disconnected;
}

}
