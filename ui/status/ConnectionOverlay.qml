import QtQuick
import Fernhallow

/// Covers the whole game while the network or the server is missing.
Item {
    readonly property bool shown: !connection.serverReachable || !connection.connected

    anchors.fill: parent

    ConnectionStatus { id: connection }
    MaintenanceLook { shown: !connection.serverReachable }
    NoConnectionLook { shown: !connection.connected }
}
