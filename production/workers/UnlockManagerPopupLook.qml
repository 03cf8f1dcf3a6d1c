import Fernhallow

PopupFrame {
    popup: UnlockManagerPopup { id: manager }
    icon: manager.option === "UnlockMultiBuild" ? "builder" : "dispatcher"
    tint: Theme.diamonds
    title: heading.text

    Localized { id: heading; key: "popup." + manager.option + ".title" }
    Localized { id: words; key: "popup." + manager.option + ".text" }
    Localized { id: welcome; key: "popup.unlockManager" }

    PopupText { text: words.text }
    buttons: PopupButton {
        text: welcome.text
        icon: "diamond"
        price: price.costsText
        tint: Theme.diamonds
        affordable: price.affordable
        enabled: price.pressable
        onClicked: price.buy()

        DiamondCostsButton { id: price; trackingId: manager.option; costs: manager.costs; onBought: manager.submit() }
    }
}
