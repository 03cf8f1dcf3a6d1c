import QtQuick
import Fernhallow

/// A label on a panel with its value below.
Rectangle {
    id: tile

    property string text
    property string icon
    property string value
    property color valueColor: Theme.text

    implicitWidth: Math.max(100, caption.implicitWidth + 14)
    implicitHeight: 74
    radius: Theme.innerCorner
    color: Theme.inset

    Column {
        anchors.centerIn: parent
        width: parent.width - 12
        spacing: 2

        BodyText {
            id: caption

            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            text: tile.text
            font.pixelSize: Theme.smallText
            strong: true
            color: Theme.softText
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 6

            Icon { visible: name; name: tile.icon; size: 28 }
            BodyText {
                height: 28
                text: tile.value
                font.pixelSize: 22
                strong: true
                color: tile.valueColor
            }
        }
    }
}
