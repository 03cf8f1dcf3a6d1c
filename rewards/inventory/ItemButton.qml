import QtQuick
import Fernhallow

/// The button of a power-up without its description, which is in its popup.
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
