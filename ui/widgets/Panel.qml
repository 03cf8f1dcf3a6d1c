import QtQuick
import Fernhallow

/// The cream-coloured background of all parts of the interface. It keeps touches from the world behind it, unless
/// `catchesTouches` is off.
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
    PressArea { anchors.fill: parent; visible: parent.catchesTouches; takesWheel: true }
}
