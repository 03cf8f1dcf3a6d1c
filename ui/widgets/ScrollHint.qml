import QtQuick
import Fernhallow

/// Shows that a list goes on: the list fades out where it does, and a bar tells how far. It is a child of the list.
Item {
    id: hint

    required property Flickable list
    /// What the list lies on.
    property color ground: Theme.panel

    component Fade: Rectangle {
        width: hint.width
        height: 36
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(hint.ground, 0) }
            GradientStop { position: 1; color: hint.ground }
        }
    }

    parent: list
    anchors.fill: parent
    z: 2
    visible: list.contentHeight > list.height + 1

    Fade { visible: !hint.list.atYBeginning; rotation: 180 }
    Fade { visible: !hint.list.atYEnd; anchors.bottom: parent.bottom }
    Rectangle {
        x: parent.width - width - 3
        y: hint.height * hint.list.visibleArea.yPosition
        width: 6
        height: hint.height * hint.list.visibleArea.heightRatio
        radius: 3
        color: Theme.idle
    }
}
