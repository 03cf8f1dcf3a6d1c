import QtQuick
import Fernhallow

PopupFrame {
    popup: ActionEventPopupView { id: offer; priceButton: price }
    icon: product.icon
    tint: Theme.sky
    title: heading.text

    ProducerProduct { id: product; producerType: offer.producerType }
    Localized { id: productName; key: product.nameKey }
    Localized { id: heading; key: "popup.actionEvent.title" }
    Localized { id: message; key: "popup.actionEvent"; parameters: [productName.text] }
    Localized { id: durationWord; key: "popup.actionEvent.duration" }
    Localized {
        id: bonusMessage

        key: offer.bonusOffer === ActionEventPopupView.ForAdvert ? "actionEventVideoAd" : "popup.actionEventNoVideoAd"
        parameters: [offer.bonus]
    }
    Localized { id: bonusWord; key: "popup.videoAdAlert.getAdBonusText"; parameters: [offer.bonus] }
    Localized { id: startWord; key: "popup.actionEvent.start" }

    PopupText { text: message.text }
    GainRow { icon: "hourglass"; text: durationWord.text; amount: offer.duration }
    PopupText {
        visible: offer.bonusOffer !== ActionEventPopupView.Granted
        text: bonusMessage.text
        color: Theme.softText
    }
    buttons: [
        PopupButton {
            visible: offer.bonusOffer === ActionEventPopupView.ForDiamonds
            text: bonusWord.text
            icon: "diamond"
            price: price.costsText
            tint: Theme.diamonds
            affordable: price.affordable
            onClicked: price.buy()

            DiamondCostsButton { id: price; trackingId: "ActionEventDuration" }
        },
        PopupButton { text: startWord.text; onClicked: offer.startEvent() }
    ]
}
