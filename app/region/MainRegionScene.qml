import QtQuick
import QtQuick3D
import Fernhallow

/// The content of the map of the kingdom, with the camera's borders and regions.
KingdomMap {
    id: map

    dragon: SleepingDragon {}
    town: Node {
        id: place

        required property int index
        required property var modelData

        position: Qt.vector3d(modelData.place[0], 0, modelData.place[1])

        TownToken {
            id: token

            locationID: place.modelData.locationID
            landmark: place.modelData.landmark
            roof: place.modelData.roof
            sandy: place.modelData.sandy ?? false
            seed: place.index
            runLabel: BossTownRunLabel { locationID: token.locationID }
            mark: WaitingEarningsMark { locationID: token.locationID }
        }
    }

    Node {
        Collider { size: "2000,0,2000" }
        CameraMoveAreaSetter {
            readonly property var area: map.plan.moveArea

            center: Qt.vector3d(area.center[0], area.center[1], area.center[2])
            direction: Qt.vector3d(area.direction[0], area.direction[1], area.direction[2])
            size: Qt.point(area.size[0], area.size[1])
        }
        RegionCameraRestrainer { regionToMinCameraZ: map.plan.regionMinCameraZ }
        KingdomViewRegionDetector { regionBorderPositions: map.plan.regionBorders }
    }
}
