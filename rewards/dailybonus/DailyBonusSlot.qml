import QtQuick
import Fernhallow

/// The present of one day on the card. A wrapped one turns around when it has been unwrapped.
Pressable {
    id: slot

    required property int index

    enum Face { Open, Wrapped, Taken }

    readonly property bool claimable: entry.state === DailyBonusRewardEntry.Claimable
    readonly property bool waiting: entry.state === DailyBonusRewardEntry.Waiting
    readonly property bool claimed: entry.state === DailyBonusRewardEntry.Claimed
    readonly property color tint: [Theme.inset, "#e3ecfb", "#fdeab8"][entry.size - 1]
    readonly property real unit: Math.min(width, height * 1.15) / 100
    /// The day and its reward as text.
    readonly property string caption: words.text

    signal rewarded(Item place, var rewards)

    strength: entry.state === DailyBonusRewardEntry.Unreachable ? 0.4 : 1
    sound: ""
    z: claimable ? 1 : 0
    onClicked: {
        calm.restart()
        entry.tap()
    }

    DailyBonusRewardEntry {
        id: entry

        index: slot.index
        onScratched: {
            present.shake()
            rustle.play()
        }
        onClaimed: {
            hop.restart()
            jingle.play()
            slot.rewarded(slot, entry.rewards)
        }
    }
    Localized { id: name; key: entry.rewards[0]?.nameKey ?? "" }
    Localized {
        id: words

        key: !entry.hidden ? "dailyBonus.day" : slot.claimable ? "dailyBonus.day.unwrap" : "dailyBonus.day.wrapped"
        parameters: [slot.index + 1, (number.text + " " + name.text).trim()]
    }
    SoundClipPlayer { id: rustle; clip: entry.hidden ? "tap" : "unlock"; playWhenEnabled: false }
    SoundClipPlayer { id: jingle; clip: "coin"; playWhenEnabled: false }
    /// The glow pauses after a tap.
    Timer { id: calm; interval: 3000 }

    Rectangle {
        id: glow

        anchors { fill: parent; margins: -6 }
        radius: Theme.innerCorner + 6
        color: Theme.money
        visible: slot.claimable
        opacity: 0.5

        SequentialAnimation on opacity {
            running: slot.claimable && !calm.running
            loops: Animation.Infinite

            NumberAnimation { to: 1; duration: 500; easing.type: Easing.InOutQuad }
            NumberAnimation { to: 0.35; duration: 700; easing.type: Easing.InOutQuad }
        }
    }
    TurningCard {
        id: card

        anchors.fill: parent
        settled: entry.settled
        wanted: slot.claimed ? DailyBonusSlot.Taken : entry.hidden ? DailyBonusSlot.Wrapped : DailyBonusSlot.Open

        Rectangle {
            anchors.fill: parent
            radius: Math.min(Theme.innerCorner, width / 5)
            color: card.face === DailyBonusSlot.Taken ? Theme.groove : slot.tint
            border { color: slot.claimable ? Theme.lightText : Theme.border; width: Theme.line }
        }
        WrappedPresent {
            id: present

            anchors { fill: parent; margins: 4 }
            visible: card.face === DailyBonusSlot.Wrapped
            opacity: slot.strength
            paper: Theme.roofs[slot.index % Theme.roofs.length]
            pulls: entry.scratches
        }
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: number.text ? -10 * slot.unit : 0 }
            visible: card.face === DailyBonusSlot.Open
            opacity: slot.strength
            spacing: 2

            Repeater {
                model: entry.rewards

                RewardIcon { required property var modelData; reward: modelData; size: Math.round(46 * slot.unit / Math.max(1, entry.rewards.length * 0.7)) }
            }
        }
        BodyText {
            id: number

            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 7 * slot.unit }
            height: 20 * slot.unit
            visible: card.face === DailyBonusSlot.Open
            text: entry.rewards.length === 1 ? entry.rewards[0].amount : ""
            font.pixelSize: Math.max(Theme.smallText, 20 * slot.unit)
            strong: true
        }
        Icon {
            anchors.centerIn: parent
            visible: card.face === DailyBonusSlot.Taken
            name: "check"
            size: Math.round(48 * slot.unit)
        }
        BodyText {
            x: 8 * slot.unit
            y: 5 * slot.unit
            height: 16 * slot.unit
            text: slot.index + 1
            font.pixelSize: Theme.smallText
            strong: true
            color: card.face === DailyBonusSlot.Wrapped ? Theme.text : Theme.softText
        }
        FillBar {
            anchors { left: parent.left; right: parent.right; verticalCenter: parent.top; margins: 14 }
            visible: slot.waiting
            height: 8
            eases: false
            value: 1 - entry.waiting
            tint: Theme.yes
        }
    }
    Bounce { id: hop; target: slot }
}
