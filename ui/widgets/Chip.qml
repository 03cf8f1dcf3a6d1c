import QtQuick
import Fernhallow

/// A small label beside a title, such as "Level 12".
Rectangle {
    property alias text: words.text

    implicitWidth: words.implicitWidth + 28
    implicitHeight: 34
    radius: height / 2
    color: Theme.chip

    BodyText {
        id: words

        anchors.centerIn: parent
        font.pixelSize: 17
        strong: true
        color: Theme.softText
    }
}
