import Fernhallow

ManagerPopupFrame {
    popup: DistributeWorkersOfTownPopupViewModel { id: plan; usageType: UsageType.Distribute }
    icon: "dispatcher"
    tint: Theme.workers
    title: heading.text
    message: words.text
    deed: start.text
    deedIcon: "worker"
    deedCosts: plan.costs

    Localized { id: heading; key: "popup.distributeWorkers.title" }
    Localized { id: words; key: "popup.distributeWorkers.text" }
    Localized { id: start; key: "popup.distributeWorkers.start" }

    ManagerPlanList { entries: plan.entries; icon: "worker" }
}
