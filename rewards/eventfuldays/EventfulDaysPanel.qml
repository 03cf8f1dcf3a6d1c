import Fernhallow

/// The notification with the remaining time of the eventful days.
NotificationPanel {
    icon: "lantern"
    text: timer.timeLeft

    EventfulDaysTimer { id: timer }
}
