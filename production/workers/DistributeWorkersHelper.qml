import Fernhallow

/// The button of the manager who distributes the town's workers or, where the game says so, makes them faster.
HelperButton {
    id: button

    property alias blockableID: block.blockableID

    portrait: manager.recruited ? "dispatcher" : "dispatcher-away"
    text: name.text
    tint: manager.refuses ? Theme.groove : manager.bonusActive ? Theme.money : Theme.workers
    count: manager.costs || manager.refuses ? "" : uses.text
    costs: manager.costs
    enabled: block.interactable
    onClicked: manager.click()

    DistributeWorkersButton { id: manager }
    UsesLocalizable { id: uses; type: UsageType.Distribute }
    TownBlockableButton { id: block }
    ScreenPositionSetter { key: ScreenPositionKey.DistributeWorkersButton }
    Localized { id: name; key: manager.distributes ? "manager.distribute" : "popup.workerManager.start" }
}
