import QtQuick
import Fernhallow

/// An entry of the menu. It shows a lock until its feature is unlocked.
Pressable {
    id: entry

    property string key
    property alias icon: sign.name
    property alias blockableID: block.blockableID
    property alias gate: access.type
    /// Whether the player has bought something in this feature, so that the entry is open even if its gate is closed.
    property bool owned: false
    /// Whether the target of the entry has loaded.
    property bool ready: true
    /// Whether the entry is marked, because something behind it needs the player's attention.
    property bool waiting: false

    readonly property bool unlocked: access.open || owned
    readonly property bool usable: ready && unlocked && block.interactable
    readonly property bool calls: waiting && visible && usable
    readonly property string text: words.text

    implicitHeight: 64
    give: 0.97
    enabled: usable

    Localized { id: words; key: entry.key }
    GlobalBlockableButton { id: block }
    UnlockGate { id: access }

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
        opacity: entry.strength
    }
    BodyText {
        anchors { left: sign.right; leftMargin: 14; right: mark.left; rightMargin: 8; verticalCenter: parent.verticalCenter }
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Theme.smallText
        text: entry.text
        font.pixelSize: 22
        strong: true
        color: entry.usable ? Theme.text : Theme.softText
        anchors.verticalCenterOffset: lock.visible ? -11 : 0
    }
    LockText {
        id: lock

        anchors { left: sign.right; leftMargin: 14; bottom: parent.bottom; bottomMargin: 8 }
        visible: !entry.unlocked
        gate: entry.gate
    }
    Item {
        id: mark

        anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
        width: 26
        height: 26

        Icon { y: -10; name: "lock"; size: 26; visible: !entry.unlocked; opacity: 0.6 }
        CountBadge { anchors.centerIn: parent; count: entry.calls ? -1 : 0 }
    }
}
