import QtQuick
import Fernhallow

/// Lies over everything, and is nothing while all is well.
Item {
    readonly property bool shown: !connection.serverReachable || !connection.connected

    anchors.fill: parent

    ConnectionStatus { id: connection }
    MaintenanceLook { shown: !connection.serverReachable }
    NoConnectionLook { shown: !connection.connected }
}
