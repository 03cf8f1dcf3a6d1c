import QtQuick
import Fernhallow

PopupFrame {
    popup: ActionEventPopupView { id: offer }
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

        key: bonus.advert.way === AdButton.Advert ? "actionEventVideoAd" : "popup.actionEventNoVideoAd"
        parameters: [offer.bonus]
    }
    Localized { id: bonusWord; key: "popup.videoAdAlert.getAdBonusText"; parameters: [offer.bonus] }
    Localized { id: startWord; key: "popup.actionEvent.start" }

    PopupText { text: message.text }
    GainRow { icon: "hourglass"; text: durationWord.text; amount: offer.duration }
    PopupText { visible: offer.bonusOffered; text: bonusMessage.text; color: Theme.softText }
    buttons: [
        BonusButton {
            id: bonus

            visible: offer.bonusOffered
            text: bonusWord.text
            trackingId: "ActionEventDuration"
        },
        PopupButton { text: startWord.text; tint: Theme.money; onClicked: offer.startEvent() }
    ]
}
