import QtQuick
import QtQuick3D
import Fernhallow

/// The map of the kingdom with its regions. What stands at the towns' places is up to whoever shows it.
Node {
    id: map

    readonly property alias plan: layout.plan
    property Component town: Node {}

    SceneLayout { id: layout; folder: "regions"; name: "MainRegion" }

    Ground {
        y: -0.2
        width: 900
        depth: 900
        color: Theme.water
        patches: Theme.waves
    }
    Repeater3D {
        model: map.plan.regions
        Node {
            id: region

            required property var modelData

            function placeOf(locationID: string): vector3d {
                const place = modelData.towns.find(town => town.locationID === locationID).place
                return Qt.vector3d(place[0], 0, place[1])
            }

            Solid { parts: Assembly { things: region.modelData.ground } castsShadows: false }
            Solid { parts: Assembly { things: region.modelData.things } }
            Repeater3D {
                model: region.modelData.towns
                delegate: map.town
            }
            Repeater3D {
                model: region.modelData.roads
                TradeRoad {
                    required property var modelData

                    startID: modelData.towns[0]
                    endID: modelData.towns[1]
                    from: region.placeOf(startID)
                    to: region.placeOf(endID)
                    bend: modelData.bend
                    atSea: region.modelData.atSea ?? false
                    cart: traffic
                }
            }
            SolidGeometry {
                id: traffic

                part: Group {
                    Cart { scale: 0.8; visible: !region.modelData.atSea }
                    Boat { scale: 0.9; visible: region.modelData.atSea ?? false }
                }
            }
        }
    }
}
