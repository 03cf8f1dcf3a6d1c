import Fernhallow

/// The button of the manager who builds a whole town at once.
HelperButton {
    portrait: manager.recruited ? "builder" : "builder-away"
    text: name.text
    tint: manager.refuses ? Theme.groove : Theme.yes
    count: manager.costs || manager.refuses ? "" : uses.text
    costs: manager.costs
    enabled: block.interactable
    onClicked: manager.click()

    MaximizeEfficiencyButton { id: manager }
    UsesLocalizable { id: uses; type: UsageType.Maximize }
    TownBlockableButton { id: block; blockableID: TownBlockableID.MaximizeEfficiencyButton }
    ScreenPositionSetter { key: ScreenPositionKey.MaximizeEfficiencyButton }
    Localized { id: name; key: "manager.multiBuild" }
}
