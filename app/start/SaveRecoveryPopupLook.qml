import QtQuick
import Fernhallow

PopupFrame {
    popup: SaveRecoveryPopup { id: notice }
    icon: "home"
    title: heading.text

    Localized { id: heading; key: "popup.recovery." + notice.mishap + ".title" }
    Localized { id: message; key: "popup.recovery." + notice.mishap + ".text" }
    Localized { id: goOn; key: "popup.recovery.goOn" }

    PopupText { text: message.text }
    buttons: PopupButton { text: goOn.text; onClicked: notice.close() }
}
