/*
 * A component that mirrors two flags of Connection as QML properties. Construct connects it, and
 * each later change arrives through AdaptView, which sets both flags before it emits changed.
 */
#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class Connection;
struct ConnectivityChangedEventArgs;

/// Tells looks whether the network or the game server is missing.
class ConnectionStatus : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool connected MEMBER _connected NOTIFY changed)
    Q_PROPERTY(bool serverReachable MEMBER _serverReachable NOTIFY changed)
public:
    void Construct(Connection& connection);

signals:
    void changed();

protected:
    INJECT(ConnectionStatus)

private:
    void AdaptView(const ConnectivityChangedEventArgs& state);

    // Until Construct has run, nothing counts as missing.
    bool _connected = true;
    bool _serverReachable = true;
};

}
