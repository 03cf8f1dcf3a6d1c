import QtQuick
import Fernhallow

/// The list of phrases, emojis or both from which the player picks a message. A touch beside it closes it, as the back
/// key does. It leaves room for the newest message.
Item {
    id: picker

    required property ChatView chat
    readonly property alias sheetHeight: sheet.height

    BackActionRegistrar { onBack: picker.chat.close() }
    Messages {
        id: messages

        distinct: picker.chat.picker !== ChatView.CombinedPicker
        onSelected: value => picker.chat.sendMessage(value.key)
    }
    Emojis { id: emojis; onSelected: value => picker.chat.sendEmoji(value) }

    PressArea { anchors.fill: parent; onTapped: picker.chat.close() }
    Panel {
        id: sheet

        anchors.bottom: parent.bottom
        width: parent.width
        height: Math.min(choices.y + choices.contentHeight + 16, parent.height - 106)
        transformOrigin: Item.Bottom

        NumberAnimation on scale { from: 0.85; to: 1; duration: Theme.calm; easing.type: Easing.OutBack }

        PlayerPortrait { id: portrait; x: 16; y: 12; size: 48; imageKey: picker.chat.imageKey }
        BodyText {
            anchors { left: portrait.right; right: close.left; margins: Theme.gap; verticalCenter: portrait.verticalCenter }
            text: picker.chat.playerName
            elide: Text.ElideRight
            strong: true
        }
        CircleButton {
            id: close

            anchors { right: parent.right; rightMargin: 16; verticalCenter: portrait.verticalCenter }
            width: 44
            height: 44
            tint: Theme.chip
            icon: "arrow-down"
            onClicked: picker.chat.close()
        }
        Flickable {
            id: choices

            anchors { fill: parent; margins: 16; topMargin: 72 }
            contentHeight: groups.height
            interactive: contentHeight > height + 1
            boundsBehavior: Flickable.StopAtBounds
            clip: interactive

            ScrollHint { list: choices }
            Column {
                id: groups

                width: parent.width
                spacing: Theme.gap

                Grid {
                    id: faces

                    visible: picker.chat.picker !== ChatView.MessagePicker
                    columns: groups.width < 620 ? 6 : 12
                    rowSpacing: 8

                    Repeater {
                        model: faces.visible ? emojis.rows : null

                        Pressable {
                            id: face

                            required property int index
                            required property var value
                            readonly property string icon: value

                            width: groups.width / faces.columns
                            height: 56
                            give: 0.8
                            onClicked: emojis.select(index)

                            Icon { anchors.centerIn: parent; name: face.icon; size: 52 }
                        }
                    }
                }
                Flow {
                    id: phrases

                    width: parent.width
                    visible: picker.chat.picker !== ChatView.EmojiPicker
                    spacing: 8

                    Repeater {
                        model: phrases.visible ? messages.rows : null

                        ChoiceTab {
                            required property int index
                            required property var value

                            text: value.text
                            onClicked: messages.select(index)
                        }
                    }
                }
            }
        }
    }
}
