import QtQuick
import Fernhallow

/// A coin on the sign of a town whose earnings can be collected.
Item {
    property alias locationID: earnings.locationID

    RegionTownOfflineTimePopupIcon { id: earnings }

    Icon {
        // Beside the end of the town's name
        anchors { centerIn: parent; horizontalCenterOffset: 8; verticalCenterOffset: -6 }
        name: "money"
        size: 32
        scale: earnings.waiting ? 1 : 0
        visible: scale > 0

        Behavior on scale { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutBack } }
    }
}
