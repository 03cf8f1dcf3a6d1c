import QtQuick
import QtQuick3D
import Fernhallow

/// The scene of an open town: its buildings show the records of their producers and can be tapped, and the camera knows
/// its borders and focus points.
TownScene {
    id: town

    producer: BuildingPlace {
        id: place

        visualsLevel: view.visualsLevel
        buildable: view.buildable
        selected: view.selected
        pace: view.tapFactor
        upgradable: view.upgradePossible
        lacksWorkers: view.lacksWorkers
        signShift: room.shift

        ProducerViewModel {
            id: view

            producerType: ProducerType[place.producer]
            onTap: place.tap()
            onUpgrade: place.upgrade()
        }
        Collider { size: place.size }
        BelowCounters { id: room; height: place.size.y + 6 }
        Sparks {
            y: place.size.y * 0.7
            size: "0.9,0.25,0.9"
            glowing: true
            emitter: ActionEventParticles {
                count: 12
                turnsPerSecond: place.visualsLevel > 0 ? 0.4 * place.pace : 0
                velocity: "0,11,0"; scatter: 5; lifetime: 1.3
            }
        }
    }
    townHall: BuildingPlace {
        id: hall

        visualsLevel: hallView.visualsLevel && town.townHallLevel
        selected: hallView.selected

        TownHallViewModel { id: hallView; onTap: hall.tap() }
        Collider { size: hall.size; active: hallView.visualsLevel > 0 }
    }
    workerBuilding: BuildingPlace {
        id: house

        visualsLevel: town.workerHouseLevel
        selected: houseView.selected

        WorkerBuildingViewModel { id: houseView; onTap: house.tap() }
        Collider { size: house.size; active: house.visualsLevel > 0 }
    }

    // A boss town that starts over shows its boss again
    onLevelChanged: if (settled && level === 0) reach.showStart()

    function roofOf(producer) {
        const place = plan.producers.find(each => each.producer === producer).place;
        return Qt.vector3d(place[0], 8, place[1]);
    }

    PathsOfOpenTown { id: chain }
    Repeater3D {
        model: chain.paths
        ProductPath {
            startPosition: town.roofOf(modelData.from)
            targetPosition: town.roofOf(modelData.to)
        }
    }
    Node {
        Collider { size: "2000,0,2000" }
        OrientationState { id: screen }
        CameraMoveAreaSetter {
            id: reach

            readonly property var area: town.plan.moveArea
            /// The point and zoom of the first look.
            readonly property var first: !screen.landscape && area.uprightStart || area.start || [0, 0, 0]

            center: Qt.vector3d(area.center[0], area.center[1], area.center[2])
            direction: Qt.vector3d(area.direction[0], area.direction[1], area.direction[2])
            size: Qt.point(area.size[0], area.size[1])
            start: Qt.vector3d(first[0], first[1], first[2])
            startZoom: first[3] ?? -1
        }
    }
    Repeater3D {
        model: Object.keys(town.plan.focusPoints)
        Node {
            required property string modelData
            readonly property var point: town.plan.focusPoints[modelData]

            position: Qt.vector3d(point.position[0], point.position[1], -point.position[2])

            CameraFocusPoint { iD: CameraFocusPointID[modelData]; zoomPosition: point.zoom }
        }
    }
}
