import QtQuick
import Fernhallow

/// Shows that a list can be scrolled: its edges fade out where it continues, and a bar shows the position. It must be a
/// child of the list.
Item {
    id: hint

    required property Flickable list
    /// The colour behind the list.
    property color ground: Theme.panel
    /// How far it keeps from the border and the round corners of a panel that the list fills.
    property real inset: 0

    component Fade: Rectangle {
        x: hint.inset
        width: hint.width - 2 * x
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
        readonly property real track: hint.height - hint.inset

        x: parent.width - width - 3
        y: track * hint.list.visibleArea.yPosition
        width: 6
        height: track * hint.list.visibleArea.heightRatio
        radius: 3
        color: Theme.idle
    }
}
