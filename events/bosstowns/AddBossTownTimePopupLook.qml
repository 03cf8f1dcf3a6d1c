import QtQuick
import Fernhallow

PopupFrame {
    popup: AddBossTownTimePopup { id: offer }
    icon: boss.icon
    tint: Theme.diamonds
    title: heading.text

    BossTownViewModel { id: boss }
    Localized { id: heading; key: "bossTown.moreTime" }
    Localized { id: message; key: offer.textKey; parameters: [offer.hours] }
    Localized { id: hours; key: "bossTown.hours"; parameters: [offer.hours] }

    PopupText { text: message.text }
    Chip { anchors.horizontalCenter: parent.horizontalCenter; icon: "hourglass"; text: boss.time }
    buttons: PopupButton {
        text: hours.text
        icon: "diamond"
        price: price.costsText
        affordable: price.affordable
        tint: Theme.diamonds
        onClicked: price.buy()

        DiamondCostsButton { id: price; trackingId: offer.trackingId; costs: offer.costs; onBought: offer.take() }
    }
}
