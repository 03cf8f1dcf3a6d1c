import QtQuick
import Fernhallow

/// Animated dots that show that something is loading.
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
