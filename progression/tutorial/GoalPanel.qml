import Fernhallow

/// Shows the next goal again. The player has read that already, so it has no red dot.
NotificationPanel {
    calls: false
}
