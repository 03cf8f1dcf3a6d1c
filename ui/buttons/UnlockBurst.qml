import QtQuick
import Fernhallow

/// A ring of sparks and a sound on its parent, when `gate` opens while the parent is visible.
Item {
    id: burst

    required property UnlockGate gate
    property real share: 0

    anchors.centerIn: parent
    z: 1

    Connections {
        target: burst.gate

        function onOpened() {
            flight.start()
            chime.play()
        }
    }
    SoundClipPlayer { id: chime; clip: "unlock"; playWhenEnabled: false }
    NumberAnimation { id: flight; target: burst; property: "share"; from: 0; to: 1; duration: 1100; easing.type: Easing.OutQuad }

    Repeater {
        model: flight.running ? 14 : 0

        Icon {
            required property int index
            readonly property real turn: index * Math.PI / 7
            readonly property real reach: (26 + 18 * (index % 3)) * burst.share

            x: (burst.parent.width / 2 + reach) * Math.cos(turn) - size / 2
            y: (burst.parent.height / 2 + reach) * Math.sin(turn) - size / 2
            rotation: 140 * burst.share
            opacity: Math.min(1, 4 * (1 - burst.share))
            name: "spark"
            size: 22 + 6 * (index % 3)
        }
    }
}
