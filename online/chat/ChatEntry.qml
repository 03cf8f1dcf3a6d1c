import QtQuick
import Fernhallow

/// One message: who said it and when, and a bubble or an emoji. The player's own stand on the right.
Item {
    id: entry

    /// A ChatItemArgs.
    required property var value
    required property AsyncTextureLoader pictures
    readonly property real room: width - 1.5 * portrait.size - Theme.gap

    height: 90
    LayoutMirroring.enabled: value.isMyMessage
    LayoutMirroring.childrenInherit: true

    PlayerPortrait {
        id: portrait

        anchors { left: parent.left; verticalCenter: said.verticalCenter }
        size: 56
        imageKey: entry.value.imageURL
        loader: entry.pictures
    }
    Row {
        id: heading

        anchors { left: said.left; leftMargin: 6 }
        spacing: 10

        BodyText {
            width: Math.min(implicitWidth, entry.room - date.width)
            height: 26
            text: entry.value.messengerName
            elide: Text.ElideRight
            maximumLineCount: 1
            font.pixelSize: 18
            strong: true
        }
        BodyText {
            id: date

            height: 26
            text: entry.value.dateString
            font.pixelSize: Theme.smallText
            color: Theme.softText
        }
    }
    Rectangle {
        id: said

        anchors { left: portrait.right; leftMargin: Theme.gap; top: heading.bottom; topMargin: 2 }
        width: emoji.visible ? emoji.width + 8 : words.width + 36
        height: 54
        radius: 22
        color: emoji.visible ? "transparent" : entry.value.isMyMessage ? Theme.ownBubble : Theme.inset

        // The bubble's square corner, which points at the sender's portrait
        Rectangle {
            anchors { left: parent.left; bottom: parent.bottom }
            width: parent.radius + radius
            height: width
            radius: 5
            color: parent.color
        }
        BodyText {
            id: words

            anchors.centerIn: parent
            width: Math.min(measure.width + 2, entry.room - 36)
            height: parent.height - 12
            visible: !emoji.visible
            text: entry.value.message
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            fontSizeMode: Text.Fit
            minimumPixelSize: Theme.smallText

            TextMetrics { id: measure; font: words.font; text: words.text }
        }
        Icon {
            id: emoji

            anchors.centerIn: parent
            visible: name
            name: entry.value.emoji
            size: 58
        }
    }
}
