import QtQuick
import Fernhallow

PopupFrame {
    popup: BuyDailyBonusRewardPopup { id: offer; overOthers: true }
    icon: "gift"
    tint: Theme.diamonds
    title: heading.text

    Localized { id: heading; key: "popup.buyDailyBonus.title" }
    Localized { id: words; key: "popup.buyDailyBonus.text" }
    Localized { id: buy; key: "popup.buyDailyBonus.buy" }
    SoundClipPlayer { id: chime; clip: "unlock"; playWhenEnabled: false }

    PopupText { text: words.text }
    Repeater {
        model: offer.rewards

        Row {
            id: reward

            required property var modelData

            anchors.horizontalCenter: parent?.horizontalCenter
            spacing: 10

            Localized { id: name; key: reward.modelData.nameKey }
            RewardTag { id: tag; reward: reward.modelData; size: 52 }
            BodyText { height: tag.height; text: name.text; strong: true }
        }
    }
    buttons: PopupButton {
        text: buy.text
        icon: "diamond"
        price: price.costsText
        tint: Theme.diamonds
        affordable: price.affordable
        onClicked: price.buy()

        DiamondCostsButton {
            id: price

            trackingId: "BuyDailyBonusReward"
            costs: offer.costs
            onBought: { chime.play(); offer.unlock() }
            onBuyFailed: offer.buyFailed()
        }
    }
}
