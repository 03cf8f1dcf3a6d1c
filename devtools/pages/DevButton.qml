import QtQuick
import Fernhallow

/// The plain button of the developer's pages, of which many fit on a screen.
Pressable {
    id: button

    property alias text: words.text
    /// A small text at its right end.
    property alias hint: hint.text

    implicitWidth: Math.max(240, words.implicitWidth + hint.width + 32)
    implicitHeight: Theme.touch
    give: 0.97

    Rectangle {
        anchors.fill: parent
        radius: Theme.innerCorner
        color: button.hovered ? Theme.border : Theme.chip
    }
    BodyText {
        id: words

        anchors { fill: parent; leftMargin: 14; rightMargin: hint.width + 16 }
        font.pixelSize: 18
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 14
        strong: true
    }
    BodyText {
        id: hint

        anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
        font.pixelSize: Theme.smallText
        color: Theme.softText
    }
}
