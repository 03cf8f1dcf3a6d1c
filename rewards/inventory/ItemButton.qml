import QtQuick
import Fernhallow

/// A power-up for which there is no room to say what it does; its popup tells.
HelperButton {
    id: button

    property alias type: item.type

    portrait: item.icon
    text: name.text
    tint: Theme.glory
    count: item.amount || ""
    costs: item.costs
    enabled: block.interactable && item.usable
    onClicked: item.use()

    InventoryItem { id: item }
    NamedBlockableButton { id: block; blockableID: item.blockableID }
    Localized { id: name; key: item.nameKey }
}
