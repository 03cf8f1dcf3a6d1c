import QtQuick
import Fernhallow

/// A small label beside a title, such as "Level 12".
Rectangle {
    property alias text: words.text
    property alias icon: sign.name

    implicitWidth: content.implicitWidth + 28
    implicitHeight: 34
    radius: height / 2
    color: Theme.chip

    Row {
        id: content

        anchors.centerIn: parent
        spacing: 6

        Icon { id: sign; visible: name; size: 24 }
        BodyText {
            id: words

            height: 24
            font.pixelSize: 17
            strong: true
            color: Theme.softText
        }
    }
}
