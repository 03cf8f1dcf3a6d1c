import Fernhallow

/// How long the eventful days still last.
NotificationPanel {
    icon: "lantern"
    text: timer.timeLeft

    EventfulDaysTimer { id: timer }
}
