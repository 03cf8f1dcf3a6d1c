import QtQuick
import Fernhallow

/// The common frame of the power-ups' popups, with the remaining uses of today and the button to use one.
PopupFrame {
    id: frame

    property alias message: message.text
    /// The text of the button.
    property string deed
    property alias trackingId: price.trackingId
    default property alias more: slot.data

    readonly property bool free: !popup.diamondCosts

    Localized { id: buy; key: "popup.buyAndUse" }

    PopupText { id: message }
    Column { id: slot; width: parent.width; spacing: Theme.gap }
    UsesLeftButton { popup: frame.popup }
    buttons: PopupButton {
        text: frame.free ? frame.deed : buy.text
        icon: frame.free ? "" : "diamond"
        price: frame.free ? "" : price.costsText
        tint: frame.free ? Theme.yes : Theme.diamonds
        affordable: frame.free || price.affordable
        enabled: frame.popup.usesLeft > 0
        onClicked: frame.free ? frame.popup.submit() : price.buy()

        DiamondCostsButton {
            id: price

            costs: frame.popup.diamondCosts
            onBought: frame.popup.submit()
            onBuyFailed: frame.popup.buyFailed()
        }
    }
}
