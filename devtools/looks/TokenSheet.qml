import QtQuick
import QtQuick3D
import Fernhallow

/// Everything that can stand at a town's place on the map, for people to look at.
World {
    id: sheet

    readonly property list<string> landmarks: [
        "Mill", "Smith", "SheepYard", "Fisher", "Alchemist", "Inventor", "Church", "Mine", "Tavern", "Artist"
    ]

    distance: 108
    target: "0,0,2"

    Ground {}
    WildSpace { position: "-38,0,-26" }
    WildSpace { position: "-19,0,-26"; seed: 2 }
    FreeSpace { position: "0,0,-26" }
    FreeSpace { position: "19,0,-26"; flagged: true }
    BuildingSite { position: "-38,0,-8" }
    BuildingSite { position: "-19,0,-8"; progress: 0.4 }
    BuildingSite { position: "0,0,-8"; progress: 0.8 }
    BuildingSite { position: "19,0,-8"; progress: 1; ready: true }
    Repeater3D {
        model: sheet.landmarks
        ToyTown {
            required property int index
            required property string modelData

            position: Qt.vector3d(index % 5 * 19 - 38, 0, 10 + Math.floor(index / 5) * 18)
            landmark: modelData
            seed: index
            roof: Theme.roofs[index % 5]
            level: index * 8
            sandy: index === 9
        }
    }
}
