import QtQuick
import Fernhallow

/// Says that something is under way, as long as it is shown.
BodyText {
    id: dots

    property int count: 0

    text: ".".repeat(count)

    Timer {
        interval: 330
        repeat: true
        running: dots.visible
        onTriggered: dots.count = (dots.count + 1) % 4
    }
}
