import QtQuick
import Fernhallow

/// A fact on a panel: what it is, and below the value.
Rectangle {
    id: tile

    property string text
    property string icon
    property string value
    property color valueColor: Theme.text
    /// It blinks.
    property bool alarming: false

    implicitWidth: 100
    implicitHeight: 74
    radius: Theme.innerCorner
    color: Theme.inset

    Rectangle {
        anchors.fill: parent
        visible: tile.alarming
        radius: parent.radius
        color: tile.valueColor

        SequentialAnimation on opacity {
            running: tile.alarming && tile.visible
            loops: Animation.Infinite

            NumberAnimation { from: 0; to: 0.25; duration: 400; easing.type: Easing.InOutSine }
            NumberAnimation { to: 0; duration: 400; easing.type: Easing.InOutSine }
        }
    }
    Column {
        anchors.centerIn: parent
        width: parent.width - 12
        spacing: 2

        BodyText {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: Theme.smallText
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
