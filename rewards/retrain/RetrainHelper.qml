import Fernhallow

/// The power-up that frees all workers of the town.
HelperButton {
    portrait: item.icon
    text: name.text
    tint: Theme.money
    count: item.amount || ""
    costs: item.costs
    onClicked: item.use()

    InventoryItem { id: item; type: InventoryItemType.RetrainWorkers }
    Localized { id: name; key: item.nameKey }
}
