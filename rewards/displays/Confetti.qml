import QtQuick
import Fernhallow

/// Bits of paper that fly up from a point and flutter down.
Item {
    id: confetti

    property real share: 0
    readonly property var colours: [Theme.money, Theme.diamonds, Theme.workers, Theme.yes, Theme.warning]

    function burst(place) {
        const middle = parent.mapFromItem(place, place.width / 2, place.height / 2)
        x = middle.x
        y = middle.y
        flight.restart()
    }

    visible: flight.running

    Repeater {
        model: 28

        Rectangle {
            required property int index
            readonly property real turn: index * 2.4
            readonly property real reach: 60 + index * 37 % 110

            width: 8 + index % 3 * 3
            height: 6
            radius: 2
            color: confetti.colours[index % 5]
            x: Math.cos(turn) * reach * (1 - Math.pow(1 - confetti.share, 3))
            y: (Math.sin(turn) * 60 - 70) * (1 - Math.pow(1 - confetti.share, 3)) + 220 * confetti.share * confetti.share
            rotation: index * 50 + 700 * confetti.share
            opacity: Math.min(1, 3 - 3 * confetti.share)
        }
    }
    NumberAnimation { id: flight; target: confetti; property: "share"; from: 0; to: 1; duration: 1300 }
}
