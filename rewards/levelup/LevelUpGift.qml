import QtQuick
import Fernhallow

/// The present that waits for the player when the town has grown.
CircleButton {
    id: gift

    icon: "gift"
    tint: Theme.money
    badge: -1
    scale: bonus.pending ? 1 : 0
    visible: scale > 0
    enabled: bonus.pending
    onClicked: bonus.activate()

    LevelUpNotification { id: bonus }
}
