import QtQuick
import Fernhallow

/// A hand that points at a place without hiding it: from below, or from above where there is no room.
Item {
    id: hand

    property rect place
    property bool round
    property bool shown

    readonly property bool fromAbove: place.y + place.height > parent.height - 110
    readonly property real tipX: place.x + place.width * (round ? 0.56 : 0.72)
    readonly property real tipY: round ? place.y + place.height * 0.6 : fromAbove ? place.y + 6 : place.y + place.height - 6
    property real away: 0

    function press() { tap.restart() }

    x: tipX
    y: tipY
    opacity: shown ? 1 : 0
    visible: opacity > 0

    Behavior on opacity { NumberAnimation { duration: Theme.calm } }

    Rectangle {
        id: ripple

        anchors.centerIn: parent
        width: 64
        height: 64
        radius: 32
        color: "transparent"
        border { color: Theme.panel; width: 5 }
        opacity: 0
    }
    Item {
        rotation: (hand.fromAbove ? 145 : 28) * (hand.tipX > hand.parent.width - 90 ? 1 : -1)

        Icon {
            x: -43
            y: hand.away
            width: 96
            height: 128
            sourceSize: Qt.size(96, 128)
            name: "hand"
        }
    }
    SequentialAnimation {
        id: tap

        NumberAnimation { target: hand; property: "away"; to: 16; duration: 260; easing.type: Easing.OutQuad }
        NumberAnimation { target: hand; property: "away"; to: 0; duration: 130; easing.type: Easing.InQuad }
        ParallelAnimation {
            NumberAnimation { target: ripple; property: "scale"; from: 0.3; to: 1.3; duration: 400; easing.type: Easing.OutQuad }
            NumberAnimation { target: ripple; property: "opacity"; from: 0.9; to: 0; duration: 400 }
        }
    }
}
