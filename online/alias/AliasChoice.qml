import QtQuick
import Fernhallow

/// One alias that the player can go by: its picture, its name, and whether it is the one in use.
Pressable {
    id: choice

    property alias text: words.text
    property alias imageKey: portrait.imageKey
    property bool chosen: false

    implicitHeight: 76
    give: 0.98

    Localized { id: use; key: "alias.use" }

    Rectangle {
        anchors.fill: parent
        radius: height / 2
        color: choice.chosen ? Qt.tint(Theme.panel, Qt.alpha(Theme.yes, 0.25)) : choice.hovered ? Theme.chip : Theme.inset
        border { color: choice.chosen ? Theme.yes : "transparent"; width: Theme.line }

        Behavior on color { ColorAnimation { duration: Theme.quick } }
    }
    PlayerPortrait { id: portrait; x: 6; y: 6; size: choice.height - 12 }
    TitleText {
        id: words

        anchors { left: portrait.right; right: mark.left; margins: Theme.gap; verticalCenter: parent.verticalCenter }
        font.pixelSize: 28
        verticalAlignment: Text.AlignVCenter
    }
    Rectangle {
        id: mark

        anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
        width: choice.chosen ? height : word.implicitWidth + 32
        height: 44
        radius: height / 2
        color: choice.chosen ? Theme.panel : Theme.yes

        Icon { anchors.centerIn: parent; visible: choice.chosen; name: "check"; size: 30 }
        BodyText { id: word; anchors.centerIn: parent; visible: !choice.chosen; text: use.text; strong: true; color: Theme.ink }
    }
}
