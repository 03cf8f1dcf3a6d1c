import Fernhallow

PowerUpPopupFrame {
    popup: RetrieveAllWorkersOfTownPopupViewModel { id: retraining; usageType: UsageType.RetrainWorkers }
    icon: "hat"
    title: heading.text
    message: words.text
    trackingId: "RetrieveAllWorkersOfTownPopupViewModelTrackingID"
    deed: start.text

    Localized { id: heading; key: "popup.retrieveWorkers.title" }
    Localized { id: words; key: "popup.retrieveWorkers"; parameters: [retraining.workers] }
    Localized { id: start; key: "popup.retrieveWorkers.start" }
}
