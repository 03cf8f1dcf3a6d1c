import QtQuick
import QtQuick3D
import Fernhallow
import Fernhallow.Devtools

/// The animations of materials: pulsing colours, scrolling textures, and a fire from a sprite sheet, which burns on a
/// chunk of terrain and faces the camera.
World {
    id: page

    readonly property vector3d tile: "3,1,3"
    readonly property var tiles: ["Barrel", "Crate", "Sack", "HayBale"]
    readonly property var turns: [0, 30, 0, 70]

    distance: 26
    target: "0,1,0"

    component Painted: Model {
        property alias paint: paint

        castsShadows: false
        receivesShadows: false
        source: "#Rectangle"
        materials: DefaultMaterial {
            id: paint

            lighting: DefaultMaterial.NoLighting
            cullMode: Material.NoCulling
        }
    }

    Ground {}
    Model {
        y: 0.2
        castsShadows: false
        geometry: TerrainChunk {
            isCombined: true
            tilesPerChunk: "4x3"
            tileScale: page.tile
            tileArchetypes: page.tiles
            tileRotations: page.turns
            gridColor: Theme.bank
        }
        materials: DefaultMaterial {
            lighting: DefaultMaterial.NoLighting
            cullMode: Material.NoCulling
            vertexColorsEnabled: true
        }
    }
    Solid {
        parts: Assembly {
            things: page.tiles.map((solid, column) => ({
                solid, places: [[(column - 1.5) * page.tile.x, -page.tile.z, page.turns[column]]]
            }))
        }
    }
    Billboard {
        position: "0,1.8,0"
        camera: page.camera

        Painted {
            scale: "0.035,0.035,1"
            paint.diffuseMap: Texture {
                source: "flames.png"
                scaleU: fire.size.x
                scaleV: fire.size.y
                positionU: fire.offset.x
                positionV: fire.offset.y
            }

            SpriteSheetNG { id: fire; uvTieX: 4; uvTieY: 4 }
        }
    }
    Painted {
        position: "-9,2,0"
        scale: "0.05,0.04,1"
        paint.diffuseColor: Theme.water
        paint.opacityChannel: Material.R
        paint.opacityMap: Texture {
            source: "qrc:/Fernhallow/content/pictures/glints.png"
            positionU: scrolling.offset.x
            positionV: scrolling.offset.y
        }

        TextureScrolling { id: scrolling; scrollSpeed: 0.2; scrollY: false }
    }
    Glow {
        position: "9,1,0"
        dim: Theme.water
        bright: Theme.glitter
        parts: Ball { size: "3,3,3"; color: "white" }
    }
    // A marker for designers, of which the game keeps only the children.
    Model {
        position: "0,0.5,7"
        source: "#Cube"
        materials: DefaultMaterial { diffuseColor: "magenta" }

        HideInBuild {}
        Solid { parts: Signpost {} }
    }
}
