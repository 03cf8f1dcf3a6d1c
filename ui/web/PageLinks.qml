import QtQuick
import Fernhallow

/// A row of quiet buttons that open web pages.
Row {
    id: links

    /// The keys of the texts that hold the addresses.
    property var pages: []

    spacing: 6

    WebButton { id: web }

    Repeater {
        model: links.pages

        Pressable {
            id: link

            required property string modelData
            readonly property alias text: words.text

            width: (links.width + links.spacing) / links.pages.length - links.spacing
            height: Theme.touch
            onClicked: web.show(modelData)

            Localized { id: words; key: link.modelData + ".label" }
            BodyText {
                anchors.centerIn: parent
                text: link.text
                font { pixelSize: Theme.smallText; underline: true }
                color: link.hovered ? Theme.text : Theme.softText
            }
        }
    }
}
