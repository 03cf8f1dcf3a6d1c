import QtQuick
import Fernhallow

/// A hand that points at a place from outside, from the side where it hides no words.
Item {
    id: hand

    property rect place
    property bool round
    property bool shown

    readonly property real turn: side.turn * Math.PI / 180
    /// Whether the wrist leans to the right, for at the left edge of the screen it would be cut off.
    readonly property bool leansRight: side.turn === 90 || side.turn === 0 && x < 70
    /// The distance from the middle of the place to the tip of the finger. A ring around a building is wider than the
    /// building.
    readonly property real reach: (side.turn % 180 ? place.width : place.height) / 2 * (round ? 0.8 : 1) + 2
    property real away: 0

    function press() {
        look()
        tap.restart()
    }
    function look() { if (shown) side.choose(Qt.rect(place.x - x, place.y - y, place.width, place.height), Qt.size(84, 112), round) }

    x: place.x + place.width / 2 + side.shift.x - reach * Math.sin(turn)
    y: place.y + place.height / 2 + side.shift.y + reach * Math.cos(turn)
    opacity: shown ? 1 : 0
    visible: opacity > 0
    onShownChanged: look()
    onPlaceChanged: look()

    Behavior on opacity { NumberAnimation { duration: Theme.calm } }

    FreeSide { id: side }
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
        rotation: side.turn + (hand.leansRight ? -16 : 16)

        Icon {
            x: -38
            y: hand.away
            width: 84
            height: 112
            sourceSize: Qt.size(84, 112)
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
