import QtQuick
import Fernhallow

/// A row with one gain of the player: its icon or name, and the amount.
Rectangle {
    id: row

    property string icon
    property string text
    property alias amount: number.text

    width: parent ? parent.width : 0
    height: 64
    radius: Theme.innerCorner
    color: Theme.inset

    Icon {
        id: sign

        anchors { left: parent.left; leftMargin: Theme.gap; verticalCenter: parent.verticalCenter }
        name: row.icon
        size: 44
    }
    BodyText {
        anchors {
            left: sign.right; right: number.left; leftMargin: Theme.gap; rightMargin: Theme.gap
            verticalCenter: parent.verticalCenter
        }
        text: row.text
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Theme.smallText
        strong: true
        color: Theme.softText
    }
    BodyText {
        id: number

        anchors { right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter }
        font.pixelSize: 28
        strong: true
        onTextChanged: hop.restart()

        Bounce { id: hop; target: number }
    }
}
