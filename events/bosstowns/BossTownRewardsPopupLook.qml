import QtQuick
import Fernhallow

PopupFrame {
    id: frame

    popup: BossTownRewardsPopup { id: rewards }
    icon: boss.icon
    tint: Theme.yes
    title: name.text
    widest: 560

    BossTownViewModel { id: boss }
    Localized { id: name; key: boss.nameKey }
    Localized { id: more; key: "bossTown.moreTime" }
    Localized { id: current; key: "bossTown.level"; parameters: [boss.level] }
    Localized { id: highest; key: "bossTown.highestLevel"; parameters: [boss.highestLevel] }

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 8

        Chip { icon: "tower"; text: current.text }
        Chip { icon: "trophy"; text: highest.text }
    }
    Item {
        width: parent.width
        height: 56

        Icon { id: glass; anchors.verticalCenter: parent.verticalCenter; name: "hourglass"; size: 40 }
        FillBar {
            anchors { left: glass.right; leftMargin: 8; right: plus.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
            height: 30
            value: boss.timeLeft
            text: boss.time
        }
        CircleButton {
            id: plus

            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            width: 48
            height: 48
            tint: Theme.diamonds
            icon: "plus"
            onClicked: boss.openExtraTime()
        }
    }
    Flickable {
        id: list

        width: parent.width
        height: Math.min(contentHeight, 366)
        contentHeight: rows.height
        clip: true
        boundsBehavior: Flickable.StopAtBounds

        Column {
            id: rows

            width: parent.width
            spacing: 8

            Repeater {
                model: rewards.entries.length
                BossTownRewardRow {
                    required property int index

                    width: rows.width
                    entry: rewards.entries[index]
                    onClaim: rewards.claim(index)
                }
            }
        }
        // What can be taken lies on top.
        NumberAnimation on contentY {
            running: rewards.shown
            to: Math.min(rewards.firstClaimable * 74, Math.max(0, list.contentHeight - list.height))
            duration: 500
            easing.type: Easing.InOutQuad
        }
    }
}
