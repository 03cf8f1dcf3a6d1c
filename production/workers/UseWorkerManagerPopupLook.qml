import Fernhallow

ManagerPopupFrame {
    popup: UseWorkerManagerPopup { id: bonus; usageType: UsageType.Distribute }
    icon: "dispatcher"
    tint: Theme.workers
    title: heading.text
    message: words.text
    deed: start.text

    Localized { id: heading; key: "popup.workerManager.title" }
    Localized { id: words; key: "popup.workerManager.text"; parameters: [bonus.percent, bonus.hours] }
    Localized { id: start; key: "popup.workerManager.start" }
}
