import QtQuick
import Fernhallow

/// Somebody or something that helps a town: a portrait, a name, and how often it helps today or what it costs.
Pressable {
    id: button

    property alias portrait: picture.name
    property alias text: words.text
    property color tint: Theme.workers
    /// Empty when there is nothing to count.
    property string count
    /// Diamonds; 0 when there is nothing to pay.
    property int costs: 0
    readonly property real edge: 8

    implicitWidth: 128
    implicitHeight: 92
    give: 0.97

    Rectangle {
        anchors.fill: parent
        radius: face.radius
        color: Qt.darker(button.tint, 1.28)
    }
    Rectangle {
        id: face

        width: parent.width
        height: parent.height - button.edge
        y: button.down ? button.edge * 0.7 : 0
        radius: 20
        color: button.hovered ? Qt.lighter(button.tint, 1.05) : button.tint

        Behavior on y { NumberAnimation { duration: 70 } }

        Rectangle {
            anchors.centerIn: picture
            width: picture.size
            height: width
            radius: width / 2
            color: Theme.inset
        }
        Icon {
            id: picture

            anchors {
                horizontalCenter: parent.horizontalCenter
                // Out of the badge's way
                horizontalCenterOffset: badge.visible ? Math.min(0, face.width / 2 - badge.width - width / 2) : 0
                top: parent.top
                topMargin: 5
            }
            size: 48
        }
        BodyText {
            id: words

            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 5 }
            width: Math.min(implicitWidth, face.width - 12)
            height: 24
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: Theme.smallText
            font.pixelSize: 18
            strong: true
            color: Theme.lightText
        }
        Rectangle {
            id: badge

            anchors { right: parent.right; top: parent.top; margins: -4 }
            width: label.width + 16
            height: 28
            radius: height / 2
            visible: button.costs || button.count
            color: Theme.panel
            border { color: Theme.border; width: Theme.line }

            Row {
                id: label

                anchors.centerIn: parent
                spacing: 3

                Icon { name: button.costs ? "diamond" : ""; visible: name; size: 20 }
                BodyText {
                    height: 20
                    text: button.costs || button.count
                    font.pixelSize: 17
                    strong: true
                    color: Theme.softText
                }
            }
        }
    }
}
