import QtQuick
import Fernhallow

PopupFrame {
    popup: ExitGamePopupViewModel { id: exit }
    icon: "home"
    title: heading.text

    Localized { id: heading; key: "popup.exit.title" }
    Localized { id: message; key: "popup.exit.text" }
    Localized { id: stay; key: "popup.exit.stay" }
    Localized { id: leave; key: "popup.exit.leave" }

    PopupText { text: message.text }
    buttons: [
        PopupButton { text: leave.text; tint: Theme.groove; onClicked: exit.submit() },
        PopupButton { text: stay.text; onClicked: exit.close() }
    ]
}
