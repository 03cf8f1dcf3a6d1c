import QtQuick
import Fernhallow

/// The room's messages, newest at the bottom, and below them the composer.
Item {
    id: tab

    /// Whether one picker has room for both phrases and emojis.
    readonly property bool wide: width >= 560

    anchors.fill: parent

    ChatPresence {}
    ChatView { id: composing; onRefused: countdown.show(); onSendFailed: hint.say(notConnected.text) }
    ChatBlockedWonderButton { id: aliasNeeded }
    AsyncScrollerChat { id: messages }
    AsyncTextureLoader { id: portraits }

    Localized { id: nothingSaid; key: "chat.empty" }
    Localized { id: compose; key: "chat.compose" }
    Localized { id: pause; key: "chat.pause"; parameters: [composing.countdown] }
    Localized { id: notConnected; key: "chat.notconnected" }

    PagedList {
        id: history

        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(parent.width, 760)
        height: parent.height - 8 - (pickers.item ? pickers.item.sheetHeight : composer.height)
        list: messages
        growsUp: true
        emptyText: nothingSaid.text
        emptyIcon: "chat"
        delegate: ChatEntry { width: history.width - Theme.gap; pictures: portraits }

        Behavior on height { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
    }
    CircleButton {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: history.bottom; bottomMargin: Theme.gap }
        icon: "arrow-down"
        opacity: messages.offset > 200 ? 1 : 0
        visible: opacity > 0
        onClicked: messages.Redraw()

        Behavior on opacity { NumberAnimation { duration: Theme.quick } }
    }
    Row {
        id: composer

        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        spacing: Theme.gap

        ActionButton {
            width: 300
            text: compose.text
            tint: composing.paused ? Theme.idle : Theme.yes
            onClicked: composing.open(tab.wide ? ChatView.CombinedPicker : ChatView.MessagePicker)
        }
        CircleButton {
            width: 60
            height: 60
            visible: !tab.wide
            icon: "emoji-smile"
            onClicked: composing.open(ChatView.EmojiPicker)
        }
    }
    PressArea { anchors.fill: composer; visible: aliasNeeded.blocks; onClicked: aliasNeeded.click() }
    // The hints lie over the composer, for over the list they would cover the newest message.
    HintBubble { id: hint; anchors.centerIn: composer }
    HintBubble { id: countdown; anchors.centerIn: composer; text: pause.text }
    Loader {
        id: pickers

        anchors.fill: parent
        active: composing.picker !== ChatView.NoPicker
        sourceComponent: ChatPicker { chat: composing }
    }
}
