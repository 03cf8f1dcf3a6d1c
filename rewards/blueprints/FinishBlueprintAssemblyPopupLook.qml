import QtQuick
import Fernhallow

PopupFrame {
    popup: FinishBlueprintAssemblyPopup { id: offer; priceButton: price }
    icon: "blueprint"
    title: name.text

    Localized { id: name; key: offer.nameKey }
    Localized { id: message; key: "popup.finishBlueprint.text" }
    Localized { id: finish; key: "blueprints.finish" }

    PopupText { text: message.text }
    buttons: PopupButton {
        text: finish.text
        icon: "diamond"
        price: price.costsText
        tint: Theme.diamonds
        affordable: price.affordable
        onClicked: price.buy()

        DiamondCostsButton { id: price; trackingId: "Finish Blueprint Assembly " + offer.nameKey }
    }
}
