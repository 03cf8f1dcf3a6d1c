import QtQuick
import Fernhallow

PopupFrame {
    id: frame

    readonly property bool premium: button.advert.way === AdButton.Premium

    popup: VideoAdBonusPopup { id: offer }
    icon: "double"
    tint: Theme.yes
    title: heading.text

    ProductionBonusTimer { id: timer }
    Localized { id: heading; key: "popup.adBonus.production.title" }
    Localized {
        id: description

        key: frame.premium ? "popup.adBonus.production.descriptionPremium"
            : (button.sold ? "popup.noAdBonus" : "popup.adBonus") + ".production.descriptionBonus" + (timer.running ? "Active" : "Inactive")
        parameters: timer.running && !frame.premium ? [timer.hours] : [timer.factor, timer.hours]
    }
    Localized { id: received; key: "popup.adBonus.production.received"; parameters: [timer.factor] }
    Localized { id: timeLeft; key: "popup.adBonus.production.timeLeft"; parameters: [timer.timeLeft, timer.factor] }
    Localized { id: uses; key: "popup.adBonus.production.uses"; parameters: [timer.usesLeft] }
    Localized { id: get; key: "popup.adBonus.production.get"; parameters: [timer.hours] }
    Localized { id: tomorrow; key: "popup.adBonus.production.tomorrow" }
    Localized { id: toPremium; key: "shop.toPremium" }
    ShopLink { id: shop }

    PopupText { visible: offer.received; text: received.text; strong: true; color: Theme.deepYes }
    PopupText { text: description.text }
    Chip { anchors.horizontalCenter: parent.horizontalCenter; visible: timer.running; icon: "time"; text: timeLeft.text }
    PopupText { text: uses.text; font.pixelSize: Theme.smallText; color: Theme.softText }
    buttons: [
        PopupButton { visible: !frame.premium; text: toPremium.text; icon: "crown"; tint: Theme.glory; onClicked: shop.openPremium() },
        BonusButton {
            id: button

            offered: timer.usesLeft > 0
            text: offered ? get.text : tomorrow.text
            diamondCosts: offer.diamondCosts
            trackingId: "VideoAdBonusPopup"
        }
    ]
}
