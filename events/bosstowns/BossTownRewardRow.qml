import QtQuick
import Fernhallow

/// The reward of a boss town at one level: not reached yet, claimable, or claimed.
Rectangle {
    id: row

    /// See BossTownRewardsPopup.
    required property var entry

    /// The opacity of its pictures.
    readonly property real strength: entry.claimed ? 0.45 : 1

    signal claim

    component Name: BodyText {
        wrapMode: Text.Wrap
        lineHeight: 0.9
        font.pixelSize: 17
        strong: true
        color: Theme.softText
    }

    height: Math.max(66, prizes.height + 12)
    radius: Theme.innerCorner
    color: entry.claimable ? Theme.chip : Theme.inset
    border { color: Theme.money; width: entry.claimable ? Theme.line : 0 }

    Behavior on color { ColorAnimation { duration: Theme.calm } }

    Localized { id: region; key: "bossTown.nextRegion" }
    Localized { id: collect; key: "popup.collect" }

    Medal {
        id: medal

        anchors { left: parent.left; leftMargin: 10; verticalCenter: parent.verticalCenter }
        width: 46
        height: 46
        text: row.entry.level
        tint: row.entry.claimed || row.entry.claimable ? Theme.yes : Theme.idle
    }
    Column {
        id: prizes

        anchors { left: medal.right; leftMargin: 14; verticalCenter: parent.verticalCenter }
        width: row.width - x - (row.entry.claimable ? 140 : 60)

        Repeater {
            model: row.entry.rewards

            Row {
                id: prize

                required property var modelData

                spacing: 8

                Localized { id: name; key: prize.modelData.nameKey }

                RewardTag { id: tag; reward: prize.modelData; size: row.entry.rewards.length > 1 ? 32 : 40; strength: row.strength }
                Name { width: prizes.width - tag.width - prize.spacing; height: Math.max(tag.size, implicitHeight); text: name.text }
            }
        }
        Row {
            visible: row.entry.region
            spacing: 8

            Icon { name: "map"; size: 40; opacity: row.strength }
            Name { width: prizes.width - 48; height: Math.max(40, implicitHeight); text: region.text }
        }
    }
    ActionButton {
        id: button

        anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
        width: 124
        height: 52
        visible: row.entry.claimable
        text: collect.text
        gives: true
        // The next row comes under the finger, and each tap on it is meant.
        prompt: true
        onClicked: row.claim()
    }
    Icon {
        anchors { right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter }
        visible: !row.entry.claimable
        name: row.entry.claimed ? "check" : "lock"
        size: 34
        opacity: row.entry.claimed ? 1 : 0.5
    }
}
