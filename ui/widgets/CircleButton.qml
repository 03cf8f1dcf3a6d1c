import QtQuick
import Fernhallow

/// A round button with only an icon, and a badge when it needs attention.
Pressable {
    id: button

    property alias icon: sign.name
    property alias badge: badge.count
    property color tint: Theme.panel

    implicitWidth: 56
    implicitHeight: 56
    give: 0.88

    Rectangle {
        anchors { fill: parent; topMargin: 4; bottomMargin: -4 }
        radius: height / 2
        color: Theme.shadow
    }
    Rectangle {
        anchors.fill: parent
        radius: height / 2
        color: button.hovered ? Qt.lighter(button.tint, 1.02) : button.tint
        border { color: Theme.border; width: Theme.line }
    }
    Icon {
        id: sign

        anchors.centerIn: parent
        size: Math.round(button.height * 0.56)
        opacity: button.strength
    }
    CountBadge {
        id: badge

        anchors { right: parent.right; top: parent.top; margins: -5 }
    }
}
