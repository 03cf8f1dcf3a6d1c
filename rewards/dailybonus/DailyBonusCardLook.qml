import QtQuick
import Fernhallow

/// The view of a daily bonus card, with a present for every day.
PopupFrame {
    id: frame

    readonly property int columns: width > 860 ? 7 : 4
    readonly property DailyBonusSlot next: slots.count > status.claimed && !status.expired ? slots.itemAt(status.claimed) : null
    /// The day that was tapped last.
    property DailyBonusSlot chosen: null
    /// The day that the text above the card describes.
    readonly property DailyBonusSlot told: chosen && !chosen.claimed ? chosen : next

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

    // The news are about the next day, and would be wrong above another one.
    PopupText { visible: !frame.low || !frame.told; opacity: frame.told === frame.next ? 1 : 0; text: news.text; color: Theme.softText }
    PopupText { visible: frame.told; text: frame.told?.caption ?? ""; strong: true }
    Grid {
        id: days

        readonly property real rowRoom: (frame.room - y - counters.height - Theme.gap) / Math.ceil(card.days / columns) - spacing

        width: parent.width
        columns: frame.columns
        spacing: frame.low ? 6 : 10

        Repeater {
            id: slots

            model: card.days

            DailyBonusSlot {
                width: (days.width - (days.columns - 1) * days.spacing) / days.columns
                height: Math.floor(Math.min(0.86 * width, days.rowRoom))
                onClicked: frame.chosen = this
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
