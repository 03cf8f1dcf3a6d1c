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

        ProducerViewModel {
            id: view

            producerType: ProducerType[place.producer]
            onTap: place.tap()
            onUpgrade: place.upgrade()
        }
        Collider { size: place.size }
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
        CameraMoveAreaSetter {
            readonly property var area: town.plan.moveArea

            center: Qt.vector3d(area.center[0], area.center[1], area.center[2])
            direction: Qt.vector3d(area.direction[0], area.direction[1], area.direction[2])
            size: Qt.point(area.size[0], area.size[1])
            start: area.start ? Qt.vector3d(area.start[0], area.start[1], area.start[2]) : Qt.vector3d(0, 0, 0)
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
