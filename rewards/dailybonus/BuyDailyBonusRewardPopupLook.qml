import Fernhallow

PopupFrame {
    popup: BuyDailyBonusRewardPopup { id: offer }
    icon: "gift"
    tint: Theme.diamonds
    title: heading.text

    Localized { id: heading; key: "popup.buyDailyBonus.title" }
    Localized { id: words; key: "popup.buyDailyBonus.text" }
    Localized { id: buy; key: "popup.buyDailyBonus.buy" }
    SoundClipPlayer { id: chime; clip: "unlock"; playWhenEnabled: false }

    PopupText { text: words.text }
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
