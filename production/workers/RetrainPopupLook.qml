import Fernhallow

PopupFrame {
    id: frame

    readonly property bool free: !retraining.diamondCosts

    popup: RetrieveAllWorkersOfTownPopupViewModel { id: retraining; usageType: UsageType.RetrainWorkers }
    icon: "hat"
    tint: Theme.money
    title: heading.text

    Localized { id: heading; key: "popup.retrieveWorkers.title" }
    Localized { id: words; key: "popup.retrieveWorkers"; parameters: [retraining.workers] }
    Localized { id: uses; key: "popup.vipLevelUses"; parameters: [retraining.vipLevel, retraining.usesLeft] }
    Localized { id: start; key: "popup.retrieveWorkers.start" }

    PopupText { text: words.text }
    PopupText {
        text: uses.text
        font.pixelSize: Theme.smallText
        color: Theme.softText
    }
    buttons: PopupButton {
        text: start.text
        icon: frame.free ? "" : "diamond"
        price: frame.free ? "" : price.costsText
        tint: frame.free ? Theme.money : Theme.diamonds
        affordable: frame.free || price.affordable
        enabled: retraining.usesLeft > 0
        onClicked: frame.free ? retraining.submit() : price.buy()

        DiamondCostsButton {
            id: price

            costs: retraining.diamondCosts
            onBought: retraining.submit()
            onBuyFailed: retraining.buyFailed()
        }
    }
}
