import Fernhallow

/// The power-up that frees all workers of the town.
HelperButton {
    portrait: "hat"
    text: name.text
    tint: Theme.money
    count: item.amount || ""
    costs: item.amount ? 0 : item.costs
    onClicked: item.use()

    RetrainWorkersItem { id: item }
    Localized { id: name; key: "item.RetrainWorkers.name" }
}
