import QtQuick
import Fernhallow

/// A switch with an icon and a label. The look sets whether it is on.
Pressable {
    id: toggle

    property alias text: words.text
    property alias icon: sign.name
    property bool on: false

    implicitWidth: 360
    implicitHeight: 68
    give: 0.98

    Rectangle {
        anchors.fill: parent
        radius: Theme.innerCorner
        color: toggle.hovered ? Theme.chip : Theme.inset

        Behavior on color { ColorAnimation { duration: Theme.quick } }
    }
    Icon {
        id: sign

        anchors { left: parent.left; leftMargin: 16; verticalCenter: parent.verticalCenter }
        size: 38
    }
    BodyText {
        id: words

        anchors { left: sign.right; leftMargin: 14; right: groove.left; rightMargin: 10; verticalCenter: parent.verticalCenter }
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Theme.smallText
        font.pixelSize: 22
        strong: true
    }
    Rectangle {
        id: groove

        anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
        width: 72
        height: 40
        radius: height / 2
        color: toggle.on ? Theme.yes : Theme.idle

        Behavior on color { ColorAnimation { duration: Theme.quick } }

        Rectangle {
            x: toggle.on ? parent.width - width - 4 : 4
            y: 4
            width: 32
            height: 32
            radius: 16
            color: Theme.panel

            Behavior on x { NumberAnimation { duration: 180; easing.type: Easing.OutBack } }
        }
    }
}
