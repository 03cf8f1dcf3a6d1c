import QtQuick
import Fernhallow

/// Covers the whole game while the network or the server is missing.
Item {
    id: overlay

    readonly property bool shown: !connection.serverReachable || !connection.connected
    /// Whether the player can go on without them, with the kingdom of this device. The scene then has a screen of its own
    /// for the missing server.
    property bool offersOwnKingdom: false
    /// Whether there may be something that is not saved yet.
    property bool playing: false

    signal playOwnKingdom

    anchors.fill: parent

    ConnectionStatus { id: connection }
    MaintenanceView {
        shown: !connection.serverReachable && !overlay.offersOwnKingdom
        playing: overlay.playing
    }
    NoConnectionView {
        shown: !connection.connected
        offersOwnKingdom: overlay.offersOwnKingdom
        playing: overlay.playing
        onPlayOwnKingdom: overlay.playOwnKingdom()
    }
}
