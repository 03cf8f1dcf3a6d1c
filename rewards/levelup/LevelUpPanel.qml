import Fernhallow

/// Offers the bonus for new levels, and slides in again at each further one.
NotificationPanel {
    id: panel

    LevelUpNotification { onBonusGrown: panel.show() }
}
