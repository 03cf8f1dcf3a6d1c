import Fernhallow

ManagerPopupFrame {
    popup: TownMultiBuildPopupViewModel { id: plan; usageType: UsageType.Maximize }
    icon: "builder"
    tint: Theme.yes
    title: heading.text
    message: words.text
    deed: start.text
    deedIcon: "money"
    deedCosts: plan.costs

    Localized { id: heading; key: "popup.multiBuild.title" }
    Localized { id: words; key: "popup.multiBuild.text" }
    Localized { id: levels; key: "popup.multiBuild.levels" }
    Localized { id: start; key: "popup.multiBuild.start" }

    ManagerPlanList { entries: plan.entries; unit: levels.text }
}
