import QtQuick
import Fernhallow

/// The cream sheet on which everything of the interface lies. Touches end here and never reach the world behind it,
/// unless it lets them through.
Rectangle {
    property bool catchesTouches: true

    radius: Math.min(Theme.corner, height / 2)
    color: Theme.panel
    border { color: Theme.border; width: Theme.line }

    Rectangle {
        z: -1
        anchors { fill: parent; topMargin: 5; bottomMargin: -5 }
        radius: parent.radius
        color: Theme.shadow
    }
    MouseArea {
        anchors.fill: parent
        visible: parent.catchesTouches
        hoverEnabled: true
        onWheel: wheel => wheel.accepted = true
    }
}
