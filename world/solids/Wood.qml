import QtQuick
import Fernhallow

/// Pines, with here and there another tree, over an area around its middle. They leave room for the paths and waters of
/// the `ground`.
Group {
    id: wood

    property real width: 30
    property real depth: 12
    property int pines: 20
    property int trees: 2
    property int seed: 1
    property var ground: []

    Scattered {
        area: Qt.vector2d(wood.width, wood.depth); count: wood.pines; seed: wood.seed; natural: true
        ground: wood.ground
        Pine {}
    }
    Scattered {
        area: Qt.vector2d(wood.width, wood.depth); count: wood.trees; seed: wood.seed + 1; natural: true
        ground: wood.ground
        Tree { tone: wood.seed % 3; sides: 9 }
    }
}
