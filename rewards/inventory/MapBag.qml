import QtQuick
import Fernhallow

/// The bag in which players carry their power-ups over the map. Some can be used there.
Item {
    id: bag

    anchors { fill: parent; margins: 18 }

    PowerUpRollout { id: rollout }
    Item { visible: rollout.open; BackActionRegistrar { onBack: rollout.foldIn() } }
    UnlockGate { id: gate; type: UnlockConditionType.MenuPowerUpButton }

    PowerUpPanel {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: button.top; bottomMargin: 16 }
        shown: rollout.open
        types: [
            InventoryItemType.RegionTimeWarp, InventoryItemType.TownTimeWarp, InventoryItemType.RetrainWorkers,
            InventoryItemType.EventfulDays
        ]
    }
    CircleButton {
        id: button

        anchors { right: parent.right; bottom: parent.bottom }
        visible: gate.open
        width: 64
        height: 64
        icon: rollout.open ? "close" : "bag"
        onClicked: rollout.toggle()

        UnlockBurst { gate: gate }
    }
}
