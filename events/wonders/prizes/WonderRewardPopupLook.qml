import QtQuick
import Fernhallow

PopupFrame {
    id: frame

    popup: WonderRewardPopup {
        id: reward

        onPaid: rewards => { confetti.burst(prize); fanfare.play(); counters.receive(prize, rewards) }
    }
    icon: "wonder"
    title: heading.text
    widest: 560

    Localized { id: heading; key: "wonder.reward.title" }
    Localized { id: message; key: "wonder.reward.text"; parameters: [reward.endDate, reward.grade, reward.place] }
    Localized { id: collect; key: "popup.collect" }
    SoundClipPlayer { id: fanfare; clip: "level-up"; playWhenEnabled: false }
    // Delays closing, so that the last flight can end before.
    Timer { id: landing; interval: 2200; onTriggered: reward.close() }

    PopupText { text: message.text }
    Column {
        id: prize

        width: parent.width

        Repeater { model: reward.entries; WonderRewardRow {} }
    }
    Item {
        width: parent.width
        height: counters.height + 8

        RewardCounters { id: counters; anchors.centerIn: parent; onPlayed: landing.start() }
        Confetti { id: confetti }
    }
    buttons: PopupButton { text: collect.text; gives: true; enabled: !reward.collected; onClicked: reward.collect() }
}
