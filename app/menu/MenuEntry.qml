import QtQuick
import Fernhallow

/// One way out of the menu. It shows a lock until the player has come far enough.
Pressable {
    id: entry

    property string key
    property alias icon: sign.name
    property alias blockableID: block.blockableID
    property alias gate: gate.type
    /// Something waits behind it.
    property bool waiting: false

    readonly property bool calls: waiting && enabled
    readonly property string text: words.text

    implicitHeight: 64
    give: 0.97
    opacity: 1
    enabled: gate.open && block.interactable

    Localized { id: words; key: entry.key }
    GlobalBlockableButton { id: block }
    UnlockGate { id: gate }

    Rectangle {
        anchors.fill: parent
        radius: Theme.innerCorner
        color: entry.hovered && entry.enabled ? Theme.chip : Theme.inset

        Behavior on color { ColorAnimation { duration: Theme.quick } }
    }
    Icon {
        id: sign

        anchors { left: parent.left; leftMargin: 14; verticalCenter: parent.verticalCenter }
        size: 40
        opacity: entry.enabled ? 1 : 0.45
    }
    BodyText {
        anchors { left: sign.right; leftMargin: 14; right: mark.left; rightMargin: 8; verticalCenter: parent.verticalCenter }
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Theme.smallText
        text: entry.text
        font.pixelSize: 22
        strong: true
        color: entry.enabled ? Theme.text : Theme.idle
    }
    Item {
        id: mark

        anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
        width: 26
        height: 26

        Icon { anchors.fill: parent; name: "lock"; size: 26; visible: !gate.open; opacity: 0.6 }
        CountBadge { anchors.centerIn: parent; count: entry.calls ? -1 : 0 }
    }
}
