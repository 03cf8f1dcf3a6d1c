import QtQuick
import Fernhallow

/// An icon and the number that belongs to it.
Panel {
    id: pill

    property string icon
    property alias text: number.text

    implicitWidth: 152
    implicitHeight: 42

    Icon {
        id: token

        anchors { verticalCenter: parent.verticalCenter; left: parent.left; leftMargin: -6 }
        name: pill.icon
        size: pill.height + 8
    }
    BodyText {
        id: number

        anchors { fill: parent; leftMargin: token.width; rightMargin: 16 }
        horizontalAlignment: Text.AlignRight
        font.pixelSize: Theme.largeText
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Theme.smallText
        strong: true
    }
}
