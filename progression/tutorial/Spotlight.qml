import QtQuick
import Fernhallow

/// Dims everything but one place, and draws a ring around it. Touches go through. The dimming weakens after a moment,
/// so that the player sees the screen while working.
Item {
    id: light

    property rect place
    property bool round
    property bool shown

    readonly property real room: round ? 0 : 8
    /// A frame that is quite round shows a seam from the hole to the edge of the screen.
    readonly property real corner: round || Math.abs(hole.width - hole.height) < 1 ? hole.height / 2 - 1 : 26

    anchors.fill: parent
    opacity: shown ? 1 : 0
    visible: opacity > 0

    Behavior on opacity { NumberAnimation { duration: Theme.calm } }

    Timer { id: glance; running: light.shown; interval: 2500 }
    Item {
        id: hole

        x: light.place.x - light.room
        y: light.place.y - light.room
        width: light.place.width + 2 * light.room
        height: light.place.height + 2 * light.room

        // A frame as wide as the screen leaves a hole with round corners.
        Rectangle {
            readonly property real reach: 2 * (light.width + light.height)

            anchors { fill: parent; margins: -reach }
            radius: reach + light.corner
            color: "transparent"
            border { color: Theme.veil; width: reach }
            opacity: glance.running ? 0.6 : 0.25

            Behavior on opacity { NumberAnimation { duration: 600 } }
        }
        Rectangle {
            id: ring

            anchors { fill: parent; margins: -5 }
            radius: light.corner + 5
            color: "transparent"
            border { color: Theme.panel; width: 5 }

            SequentialAnimation on scale {
                running: light.shown
                loops: Animation.Infinite

                NumberAnimation { from: 1; to: 1.05; duration: 450; easing.type: Easing.InOutSine }
                NumberAnimation { from: 1.05; to: 1; duration: 450; easing.type: Easing.InOutSine }
            }
        }
    }
}
