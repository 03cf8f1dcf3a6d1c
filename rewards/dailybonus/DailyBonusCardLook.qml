import QtQuick
import Fernhallow

/// A card full of presents, one for every day.
PopupFrame {
    id: frame

    readonly property int columns: width > 860 ? 7 : 4

    popup: DailyBonusCard { id: card }
    icon: "gift"
    tint: Theme.warning
    title: heading.text
    widest: columns === 7 ? 960 : 600

    DailyBonusCardStatus { id: status }
    Localized { id: heading; key: "dailyBonus.title" }
    Localized {
        id: news

        key: status.expired ? "dailyBonus.expired" : status.completed ? "dailyBonus.completed"
            : status.claimable ? "dailyBonus.claimable" : "dailyBonus.tomorrow"
    }

    PopupText { text: news.text; color: Theme.softText }
    Grid {
        id: days

        width: parent.width
        columns: frame.columns
        spacing: frame.low ? 6 : 10

        Repeater {
            model: card.days

            DailyBonusSlot {
                width: (days.width - (days.columns - 1) * days.spacing) / days.columns
                height: Math.round(width * (frame.columns === 7 ? 0.74 : 0.86))
                onRewarded: (place, rewards) => {
                    confetti.burst(place)
                    counters.receive(place, rewards)
                }
            }
        }
    }
    Item {
        width: parent.width
        height: counters.height

        Chip { anchors.verticalCenter: parent.verticalCenter; icon: "hourglass"; text: status.timeLeft; visible: !status.expired }
        RewardCounters { id: counters; anchors.right: parent.right }
    }
    Confetti { id: confetti; parent: frame; z: 1 }
}
