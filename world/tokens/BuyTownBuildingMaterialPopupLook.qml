import QtQuick
import Fernhallow

PopupFrame {
    popup: BuyTownBuildingMaterialPopup { id: offer }
    icon: "material"
    title: name.text

    Localized { id: name; key: offer.nameKey }
    Localized { id: message; key: offer.missing ? "popup.buyMaterial.text" : "popup.buildTown.text" }
    Localized { id: material; key: "currency.material" }
    Localized { id: buy; key: offer.missing ? "popup.buyMaterial.buy" : "popup.buildTown.build" }

    PopupText { text: message.text }
    GainRow { visible: offer.missing; icon: "material"; text: material.text; amount: offer.missing }
    buttons: PopupButton {
        text: buy.text
        icon: offer.missing ? "diamond" : ""
        price: offer.missing ? price.costsText : ""
        tint: offer.missing ? Theme.diamonds : Theme.yes
        affordable: price.affordable
        onClicked: price.buy()

        DiamondCostsButton { id: price; trackingId: offer.trackingId; costs: offer.costs; onBought: offer.submit() }
    }
}
