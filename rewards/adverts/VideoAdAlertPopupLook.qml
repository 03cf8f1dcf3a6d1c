import QtQuick
import Fernhallow

PopupFrame {
    popup: VideoAdAlertPopup { id: alert; overOthers: true }
    icon: "advert"
    tint: Theme.yes
    title: heading.text

    Localized { id: heading; key: "advert.consent.title" }
    Localized { id: question; key: "advert.consent.text" }
    Localized { id: decline; key: "advert.consent.no" }
    Localized { id: agree; key: "advert.consent.yes" }

    PopupText { text: question.text }
    buttons: [
        PopupButton { text: decline.text; tint: Theme.groove; onClicked: alert.close() },
        PopupButton { text: agree.text; onClicked: alert.TriggerOnApply() }
    ]
}
