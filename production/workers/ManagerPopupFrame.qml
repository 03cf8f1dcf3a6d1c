import QtQuick
import Fernhallow

/// The common frame of the managers' popups, with the remaining uses of today and the button that starts the work.
PopupFrame {
    id: frame

    property alias message: message.text
    property string deed
    property string deedIcon
    property string deedCosts
    default property alias more: slot.data

    readonly property bool free: popup.usesLeft > 0

    Localized { id: again; key: "popup.useAgain" }

    PopupText { id: message }
    Column { id: slot; width: parent.width; spacing: Theme.gap }
    Chip {
        anchors.horizontalCenter: parent.horizontalCenter
        // The button names only the diamonds then.
        visible: !frame.free && frame.deedCosts
        icon: frame.deedIcon
        text: frame.deedCosts
    }
    UsesLeftButton { popup: frame.popup }
    buttons: [
        PopupButton {
            visible: frame.free
            text: frame.deed
            icon: frame.deedIcon
            price: frame.deedCosts
            onClicked: frame.popup.submit()
        },
        PopupButton {
            visible: !frame.free
            text: again.text
            icon: "diamond"
            price: price.costsText
            tint: Theme.diamonds
            affordable: price.affordable
            enabled: price.pressable
            onClicked: price.buy()

            DiamondCostsButton { id: price; trackingId: "Buy Manager use - " + frame.popup.usageName; costs: frame.popup.diamondCosts; onBought: frame.popup.submit() }
        }
    ]
}
