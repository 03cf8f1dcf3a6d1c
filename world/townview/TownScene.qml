import QtQuick
import QtQuick3D
import Fernhallow

/// A whole town as its layout describes it. The components at the places of buildings and people can be replaced by
/// views of the game's records.
Node {
    id: town

    property alias layout: reader.name
    readonly property var plan: reader.plan
    /// The id of the town, for decorations that stand only in some towns of a layout.
    property string locationID
    /// The level of the town, on which the number of people and decorations depends.
    property int level: 1
    /// Whether the level is known. Later additions appear with an animation.
    property bool settled: false
    /// The look of buildings that are not bound to a record.
    property int visualsLevel: 0
    readonly property int townHallLevel: level < 22 ? 1 : level < 30 ? 2 : 3
    /// The workers' house grows with the town, up to its last look.
    readonly property int workerHouseLevel: Math.min(Math.floor(level / 5), 6)

    property Component producer: BuildingPlace { visualsLevel: town.visualsLevel }
    property Component townHall: BuildingPlace { visualsLevel: town.visualsLevel && town.townHallLevel }
    property Component workerBuilding: BuildingPlace { visualsLevel: town.workerHouseLevel }

    SceneLayout { id: reader; folder: "towns" }

    Ground {
        width: 460
        depth: 400
        color: town.plan.sea ? Theme.water : Theme.ground
        patches: town.plan.sea ? Theme.waves : Theme.patches
        parts: [
            Assembly { things: town.plan.ground ?? [] },
            // What only tall windows see
            Box { at: "0,-1,-450"; size: "460,1,500"; bevel: 0; color: town.plan.sea ? Theme.water : Theme.ground }
        ]
    }
    Ripples { things: town.plan.ripples ?? [] }
    Solid { parts: Assembly { things: town.plan.things ?? []; ground: town.plan.ground ?? [] } }
    Surroundings { plan: town.plan }
    Repeater3D {
        model: town.plan.producers
        delegate: town.producer
    }
    Repeater3D {
        model: town.plan.townHall
        delegate: town.townHall
    }
    Repeater3D {
        model: town.plan.workerBuilding
        delegate: town.workerBuilding
    }

    WaypointHandler {
        id: streets

        places: town.plan.waypoints.places
        streets: town.plan.waypoints.streets
    }
    // Four live here from the start, and one more comes with each of the first ten town levels
    Repeater3D {
        model: 14
        Person {
            id: person

            required property int index

            look: index
            scale: Qt.vector3d(1.3, 1.3, 1.3)
            visible: town.level >= index - 3
            position: view.position
            eulerRotation: view.eulerRotation
            walking: view.walk && visible
            pace: view.pace

            NPCViewModel {
                id: view

                readonly property var places: town.plan.waypoints.places
                // The first ones live far apart
                readonly property var home: places[Math.floor(person.index * 5 % 14 * places.length / 14)]

                waypointHandler: streets
                // A small town has fewer places than people
                position: Qt.vector3d(home[0] + (person.index - 7) * 0.3, 0, home[1])
                eulerRotation.y: person.index * 70
            }
        }
    }
    // The smoke of cottages and other sources, each at its height
    Repeater3D {
        model: town.plan.hearths?.places
        Node {
            required property var modelData

            position: Qt.vector3d(modelData[0], 0, modelData[1])
            eulerRotation.y: modelData[2]

            Smoke { position: modelData[3] ? Qt.vector3d(3.2, modelData[3], -1.5) : Qt.vector3d(2.1, 5.7, -1) }
        }
    }
    Repeater3D {
        model: town.plan.clutter
        Clutter {
            locationID: town.locationID
            townLevel: town.level
            animated: town.settled
        }
    }

    // Inhabitants that are older than the town, such as the dragon
    Repeater3D {
        model: town.plan.residents
        Loader3D {
            required property var modelData

            position: Qt.vector3d(modelData.place[0], 0, modelData.place[1])
            source: Looks.urlOf(modelData.look)
        }
    }
    Repeater3D {
        model: town.plan.ducks?.places
        delegate: Ducks {}
    }
    Flock {}
}
