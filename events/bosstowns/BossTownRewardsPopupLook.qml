import QtQuick
import Fernhallow

PopupFrame {
    id: frame

    popup: BossTownRewardsPopup { id: rewards; overOthers: true }
    icon: boss.icon
    tint: Theme.yes
    title: name.text
    widest: low ? 760 : 600

    BossTownViewModel { id: boss }
    Localized { id: name; key: boss.nameKey }
    Localized { id: more; key: "bossTown.moreTime" }
    Localized { id: current; key: "bossTown.level"; parameters: [boss.level] }
    Localized { id: goal; key: "bossTown.regionGoal"; parameters: [rewards.regionLevel] }
    Localized { id: warning; key: "bossTown.resetTakesRewards" }
    Localized { id: neighbours; key: "bossTown.neighboursLose"; parameters: [boss.neighboursLoss] }
    Localized { id: highest; key: "bossTown.highestLevel"; parameters: [boss.highestLevel] }

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 8

        Chip { icon: "tower"; text: current.text }
        Chip { icon: "trophy"; text: highest.text }
    }
    PopupText {
        text: (rewards.regionLevel < 0 ? "" : goal.text + " ") + warning.text + (boss.neighboursLoss > 0 ? " " + neighbours.text : "")
        font.pixelSize: 17
        color: Theme.softText
    }
    RewardCounters { id: counters; anchors.horizontalCenter: parent.horizontalCenter }
    Item {
        width: parent.width
        height: 48

        Icon { id: glass; anchors.verticalCenter: parent.verticalCenter; name: "hourglass"; size: 40 }
        FillBar {
            anchors { left: glass.right; leftMargin: 8; right: plus.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
            height: 30
            eases: boss.settled
            value: boss.timeLeft
            text: boss.time
        }
        CircleButton {
            id: plus

            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            width: 48
            height: 48
            tint: Theme.chip
            icon: "plus"
            onClicked: boss.openExtraTime()
        }
    }
    Flickable {
        id: list

        width: parent.width
        height: Math.min(contentHeight, 410, frame.room - y)
        contentHeight: rows.height
        // The list opens with the next entry at the top, just below the fade.
        contentY: Math.max(0, Math.min((entries.count ? entries.itemAt(rewards.nextEntry)?.y ?? 0 : 0) - rows.topPadding, contentHeight - height))
        clip: true
        boundsBehavior: Flickable.StopAtBounds

        ScrollHint { list: list }
        Column {
            id: rows

            width: parent.width - 12
            topPadding: 30
            spacing: 8

            Repeater {
                id: entries

                model: rewards.entries.length
                BossTownRewardRow {
                    required property int index

                    width: rows.width
                    entry: rewards.entries[index]
                    onClaim: { counters.receive(this, entry.rewards); rewards.claim(index) }
                }
            }
        }
    }
}
