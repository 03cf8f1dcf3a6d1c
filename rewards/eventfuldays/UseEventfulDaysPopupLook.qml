import Fernhallow

PowerUpPopupFrame {
    popup: UseEventfulDaysPopup { id: days; usageType: UsageType.EventfulDays }
    icon: "lantern"
    tint: Theme.warning
    title: heading.text
    message: words.text
    trackingId: "EventfulDays"
    deed: start.text

    Localized { id: heading; key: "popup.eventfulDays.title" }
    Localized { id: words; key: "popup.eventfulDays.description" }
    Localized { id: hint; key: "popup.eventfulDays.goToTown" }
    Localized { id: start; key: "popup.eventfulDays.start" }

    Chip { anchors.horizontalCenter: parent.horizontalCenter; icon: "hourglass"; text: days.time }
    PopupText { visible: !days.inTown; text: hint.text; color: Theme.deepWarning }
}
