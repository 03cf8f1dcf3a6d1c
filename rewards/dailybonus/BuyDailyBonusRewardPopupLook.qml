import Fernhallow

PopupFrame {
    popup: BuyDailyBonusRewardPopup { id: offer }
    icon: "gift"
    tint: Theme.diamonds
    title: heading.text

    Localized { id: heading; key: "popup.buyDailyBonus.title" }
    Localized { id: words; key: "popup.buyDailyBonus.text" }
    Localized { id: buy; key: "popup.buyDailyBonus.buy" }

    PopupText { text: words.text }
    buttons: PopupButton {
        text: buy.text
        icon: "diamond"
        price: price.costsText
        tint: Theme.diamonds
        affordable: price.affordable
        onClicked: price.buy()

        DiamondCostsButton { id: price; trackingId: "BuyDailyBonusReward"; costs: offer.costs; onBought: offer.unlock(); onBuyFailed: offer.buyFailed() }
    }
}
