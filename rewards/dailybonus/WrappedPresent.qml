import QtQuick
import Fernhallow

/// A wrapped present. Each tap opens a little more of it: first the bow, then the lid.
Item {
    id: present

    property int pulls: 0
    property color paper: Theme.warning
    readonly property real unit: Math.min(width, height) / 100
    readonly property color ribbon: Theme.lightText

    function shake() { wiggle.restart() }

    Rectangle {
        x: (present.width - width) / 2
        y: present.height - height - 12 * present.unit
        width: 66 * present.unit
        height: 44 * present.unit
        radius: 6 * present.unit
        color: present.paper

        Rectangle {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 11 * present.unit
            height: parent.height
            color: present.ribbon
            opacity: present.pulls ? 0.45 : 1
        }
    }
    Rectangle {
        id: lid

        x: (present.width - width) / 2
        y: present.height - 71 * present.unit - (present.pulls > 1 ? 9 * present.unit : 0)
        width: 76 * present.unit
        height: 18 * present.unit
        radius: 5 * present.unit
        color: Qt.lighter(present.paper, 1.15)
        rotation: present.pulls > 1 ? -14 : 0

        Behavior on rotation { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutBack } }
        Behavior on y { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutBack } }

        Rectangle {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 11 * present.unit
            height: parent.height
            color: present.ribbon
            opacity: present.pulls ? 0.45 : 1
        }
    }
    Repeater {
        model: 2

        Rectangle {
            id: loop

            required property int index

            x: present.width / 2 - (index ? 2 : 24) * present.unit
            y: present.height - 89 * present.unit - (present.pulls ? 14 * present.unit : 0)
            width: 26 * present.unit
            height: 18 * present.unit
            radius: height / 2
            color: "transparent"
            border { color: present.ribbon; width: 6 * present.unit }
            rotation: index ? -24 : 24
            opacity: present.pulls ? 0 : 1

            Behavior on opacity { NumberAnimation { duration: Theme.calm } }
            Behavior on y { NumberAnimation { duration: Theme.calm } }
        }
    }
    SequentialAnimation {
        id: wiggle

        NumberAnimation { target: present; property: "rotation"; to: -9; duration: 60 }
        NumberAnimation { target: present; property: "rotation"; to: 8; duration: 90 }
        NumberAnimation { target: present; property: "rotation"; to: -5; duration: 80 }
        NumberAnimation { target: present; property: "rotation"; to: 0; duration: 120 }
    }
}
