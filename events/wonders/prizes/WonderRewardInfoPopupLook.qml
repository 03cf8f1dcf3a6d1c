import QtQuick
import Fernhallow

PopupFrame {
    id: frame

    popup: WonderRewardInfoPopup { id: info; onChanged: list.contentY = 0 }
    icon: "gift"
    widest: 600

    Localized { id: grade; key: "wonder.grade"; parameters: [info.grade] }
    Localized { id: needs; key: "wonder.rewards.needs"; parameters: [info.threshold] }
    Localized { id: yours; key: "wonder.rewards.yours" }
    Localized { id: nothing; key: "wonder.rewards.none" }
    Localized { id: when; key: "wonder.rewards.when" }

    Item {
        id: chooser

        x: frame.low ? 60 : 0
        width: parent.width - 2 * x
        height: 80

        CircleButton {
            anchors.verticalCenter: parent.verticalCenter
            icon: "arrow-left"
            tint: Theme.chip
            enabled: info.hasLower
            onClicked: info.step(-1)
        }
        TitleText { anchors.horizontalCenter: parent.horizontalCenter; text: grade.text }
        Chip {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
            icon: info.reached ? "check" : "material"
            text: info.reached ? yours.text : needs.text
        }
        CircleButton {
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            icon: "arrow-right"
            tint: Theme.chip
            enabled: info.hasHigher
            onClicked: info.step(1)
        }
    }
    Flickable {
        id: list

        width: parent.width
        height: Math.min(560, frame.room - chooser.height - note.height - 2 * Theme.gap - 1)
        contentHeight: rows.height
        clip: true
        boundsBehavior: Flickable.StopAtBounds

        Column {
            id: rows

            width: parent.width - 12
            spacing: 8

            Repeater { model: info.entries; WonderRewardRow {} }
            PopupText { visible: !info.entries.length; text: nothing.text }
        }
        ScrollHint { list: list }
    }
    PopupText { id: note; text: when.text; font.pixelSize: Theme.smallText; color: Theme.softText }
}
