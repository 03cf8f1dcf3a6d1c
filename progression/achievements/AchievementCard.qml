import QtQuick
import Fernhallow

/// One goal on the achievements screen, with its next reward.
Rectangle {
    id: card

    required property string modelData
    readonly property var signs: ({
        buildBuildings: "goal-buildings", tapsOnTapButton: "goal-taps", buildTowns: "goal-towns",
        levelOfTown: "level", producerOutputLevel: "goal-output", actionEventsPlayed: "goal-events",
        workersSet: "worker", earnMoney: "money", kingdomLevel: "crown", grasBossLevel: "goal-dragon",
        tropicsBossLevel: "goal-volcano"
    })
    readonly property bool claimable: panel.completed && !panel.claimed

    signal rewarded(Item place, double diamonds)

    implicitHeight: 140
    radius: Theme.innerCorner
    color: claimable ? Theme.chip : Theme.inset
    border { color: Theme.money; width: claimable ? Theme.line : 0 }

    Behavior on color { ColorAnimation { duration: Theme.calm } }

    AchievementPanel {
        id: panel

        iD: card.modelData
        onRewarded: diamonds => card.rewarded(claim, diamonds)
    }
    Localized { id: name; key: "achievements.title." + card.modelData }
    Localized { id: condition; key: "achievements.unachieved." + card.modelData; parameters: [panel.goal] }
    Localized { id: achieved; key: "achievements.achieved" }
    Localized { id: label; key: "achievements.level"; parameters: [panel.level] }
    Localized { id: progress; key: "achievements.progress"; parameters: [panel.current, panel.goal] }
    Localized { id: reward; key: "achievements.reward"; parameters: [panel.reward] }

    Column {
        id: emblem

        anchors { left: parent.left; leftMargin: 14; verticalCenter: parent.verticalCenter }
        spacing: 6

        Icon { name: card.signs[card.modelData]; size: 74 }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter

            Repeater {
                model: 3
                Icon {
                    required property int index

                    name: index < panel.stars ? "star-full" : "star-empty"
                    size: 26
                }
            }
        }
    }
    Column {
        anchors { left: emblem.right; leftMargin: 14; right: prize.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
        spacing: 5

        TitleText { width: parent.width; text: name.text; font.pixelSize: 23 }
        BodyText {
            width: parent.width
            wrapMode: Text.Wrap
            maximumLineCount: 2
            fontSizeMode: Text.Fit
            minimumPixelSize: Theme.smallText
            text: panel.claimed ? achieved.text : condition.text
            font.pixelSize: 17
            color: Theme.softText
        }
        FillBar { visible: !panel.completed; width: parent.width; height: 12; value: panel.progress; tint: Theme.yes }
        Item {
            visible: !panel.completed
            width: parent.width
            height: 18

            BodyText { text: label.text; font.pixelSize: Theme.smallText; color: Theme.softText }
            BodyText { anchors.right: parent.right; text: progress.text; font.pixelSize: Theme.smallText; strong: true }
        }
    }
    Item {
        id: prize

        anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
        width: 112
        height: parent.height

        Chip {
            anchors.centerIn: parent
            visible: !panel.completed
            icon: "diamond"
            text: reward.text
        }
        ActionButton {
            id: claim

            anchors.centerIn: parent
            visible: card.claimable
            width: parent.width
            text: collect.text
            icon: "diamond"
            price: reward.text
            gives: true
            onClicked: panel.claim()

            Localized { id: collect; key: "popup.collect" }
        }
        Icon { anchors.centerIn: parent; visible: panel.claimed; name: "check"; size: 56 }
    }
}
