import QtQuick
import Fernhallow

PopupFrame {
    popup: WebAddressPopup { id: link }
    icon: "link"
    title: heading.text

    Localized { id: heading; key: "web.address.title" }
    Localized { id: message; key: "web.address.text" }
    Localized { id: copy; key: "web.address.copy" }

    PopupText { text: message.text }
    PopupText { text: link.address; strong: true }
    buttons: PopupButton { text: copy.text; onClicked: link.copy() }
}
