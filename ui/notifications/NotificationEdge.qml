import QtQuick
import Fernhallow

/// The place where notifications slide in. Its left side is the right edge of the screen.
Item {
    property alias room: container.maximalDisplayedNotifications

    NotificationContainerViewModel {
        id: container

        notificationTypesAllowed: [
            NotificationType.Tutorial, NotificationType.Shop, NotificationType.LevelUp, NotificationType.BossTownReward,
            NotificationType.BossTown, NotificationType.ActionEvent, NotificationType.VideoAdBonus,
            NotificationType.EventfulDays
        ]
    }
}
