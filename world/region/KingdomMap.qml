import QtQuick
import QtQuick3D
import Fernhallow

/// The map of the kingdom with its regions. The looks at the towns' places are set from outside.
Node {
    id: map

    readonly property alias plan: layout.plan
    property Component town: Node {}
    /// The look of the sleeping dragon on its island.
    property Component dragon: Node {}
    /// Shows the regions that are still locked, for pictures.
    property bool revealed: false

    SceneLayout { id: layout; folder: "regions"; name: "MainRegion" }

    Breeze { from: "-80,16,-60"; to: "80,16,-44" }
    Sea { shallowsBelow: map.plan.regionBorders.IslandRegion; depthBias: 2e4 }
    Repeater3D {
        model: map.plan.regions
        Node {
            id: region

            required property var modelData
            readonly property bool atSea: modelData.atSea ?? false
            readonly property bool hidden: !map.revealed && !reveal.revealed && modelData.hiddenBehind !== undefined

            function placeOf(locationID: string): vector3d {
                const place = modelData.towns.find(town => town.locationID === locationID).place
                return Qt.vector3d(place[0], 0, place[1])
            }

            RegionRevealAnimationPlayer {
                id: reveal

                active: region.modelData.hiddenBehind !== undefined
                bossTownType: BossTownType[region.modelData.hiddenBehind ?? "Unset"]
            }
            Node {
                visible: !region.hidden

                // Drawn after what stands on it, and the sea last: hidden pixels cost nothing.
                Solid { parts: Assembly { things: region.modelData.ground } castsShadows: false; depthBias: 1e4 }
                Ripples { things: region.modelData.ripples }
                Solid { parts: Assembly { things: region.modelData.things } }
                Repeater3D {
                    model: region.modelData.towns
                    delegate: map.town
                }
                // The landmarks of the region
                Repeater3D {
                    model: region.modelData.landmarks
                    Node {
                        id: landmark

                        required property var modelData

                        DisplayOnTownBuild {
                            id: town

                            regionID: RegionName[region.modelData.region]
                            townLocationID: landmark.modelData.locationID
                        }
                        Solid {
                            visible: town.built || map.revealed
                            parts: Assembly { things: landmark.modelData.things }
                        }
                    }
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
                        atSea: region.atSea
                        cart: traffic
                    }
                }
                SolidGeometry {
                    id: traffic

                    everywhere: true
                    part: Group {
                        Cart { turn: -90; scale: 0.8; visible: !region.atSea }
                        Boat { turn: -90; scale: 0.9; visible: region.atSea }
                    }
                }
            }
            Repeater3D {
                model: region.modelData.clouds
                CloudCurtain {
                    required property var modelData

                    position: Qt.vector3d(modelData.place[0], 0, modelData.place[1])
                    parted: !region.hidden
                    animated: reveal.settled

                    LandInSight { position: "11,0,-72"; visible: region.hidden }
                }
            }
            Repeater3D {
                model: region.modelData.dragons
                Node {
                    required property var modelData

                    position: Qt.vector3d(modelData.place[0], 0, modelData.place[1])

                    Loader3D { sourceComponent: map.dragon; scale: "0.5,0.5,0.5" }
                    DisplayOnTownBuild {
                        id: lair

                        regionID: RegionName[region.modelData.region]
                        townLocationID: modelData.town
                    }
                    // The dragon can be tapped for advice only until its own town is built.
                    Collider { size: "17,7,11"; active: !lair.built }
                    DragonIslandTeaserObject {}
                }
            }
        }
    }
}
