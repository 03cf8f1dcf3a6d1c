import QtQuick
import Fernhallow

PopupFrame {
    popup: ReduceBuildTimePopupViewModel { id: offer }
    icon: "hourglass"
    title: heading.text

    Localized { id: heading; key: "popup.reduceBuildTime.title" }
    Localized { id: message; key: "popup.reduceBuildTime.text" }
    Localized { id: finish; key: "popup.reduceBuildTime.finish" }

    PopupText { text: message.text }
    buttons: PopupButton {
        text: finish.text
        icon: "diamond"
        price: price.costsText
        tint: Theme.diamonds
        affordable: price.affordable
        onClicked: price.buy()

        DiamondCostsButton { id: price; trackingId: offer.trackingId; costs: offer.costs; onBought: offer.submit() }
    }
}
