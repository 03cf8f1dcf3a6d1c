import QtQuick
import Fernhallow

/// The badge with the kingdom's level. A tap shows an explanation.
Pressable {
    id: badge

    property bool named: true

    implicitWidth: named ? 214 : medal.width
    implicitHeight: 50
    onClicked: kingdom.explain()

    KingdomLevelViewHandler { id: kingdom; onLevelChanged: hop.restart() }
    Localized { id: title; key: "popup.KingdomLevelDescription.title" }
    Bounce { id: hop; target: medal }

    Panel { anchors.fill: parent; visible: badge.named; catchesTouches: false }
    Medal {
        id: medal

        anchors { left: parent.left; leftMargin: badge.named ? -4 : 0; verticalCenter: parent.verticalCenter }
        tint: Theme.money
        text: kingdom.level
    }
    TitleText {
        anchors { left: medal.right; right: parent.right; leftMargin: 8; rightMargin: 18; verticalCenter: parent.verticalCenter }
        visible: badge.named
        text: title.text
        font.pixelSize: 20
    }
}
