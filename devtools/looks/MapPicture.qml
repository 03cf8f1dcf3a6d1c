import QtQuick
import QtQuick3D
import Fernhallow

/// The map of the kingdom by itself, for people to look at.
MapWorld {
    distance: 150
    target: "0,0,-40"

    property alias revealed: map.revealed

    KingdomMap {
        id: map

        dragon: SleepingDragon {}
        town: ToyTown {
            required property int index
            required property var modelData

            position: Qt.vector3d(modelData.place[0], 0, modelData.place[1])
            scale: Qt.vector3d(1.4, 1.4, 1.4)
            level: index * 8
            landmark: modelData.landmark
            roof: modelData.roof
            sandy: modelData.sandy ?? false
            seed: index
        }
    }
}
