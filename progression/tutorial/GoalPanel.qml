import Fernhallow

/// Shows the next goal again. The player has read the goal already, so the panel has no red dot.
NotificationPanel {
    calls: false
}
