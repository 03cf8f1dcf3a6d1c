import QtQuick
import Fernhallow

PopupFrame {
    popup: BuildTownPopupViewModel { id: plan }
    icon: "hammer"
    title: name.text

    Localized { id: name; key: plan.nameKey }
    Localized { id: message; key: "popup.buildTown.text" }
    Localized { id: material; key: "currency.material" }
    Localized { id: duration; key: "popup.buildTown.time" }
    Localized { id: build; key: "popup.buildTown.build" }
    Localized { id: later; key: "popup.buildTown.later" }

    PopupText { text: message.text }
    GainRow { icon: "material"; text: material.text; amount: plan.cost }
    GainRow { icon: "time"; text: duration.text; amount: plan.buildTime }
    buttons: [
        PopupButton { text: later.text; tint: Theme.groove; onClicked: plan.close() },
        PopupButton { text: build.text; onClicked: plan.submit() }
    ]
}
