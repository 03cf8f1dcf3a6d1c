import QtQuick
import Fernhallow

/// Pines, with here and there another tree, over an area around its middle.
Group {
    id: wood

    property real width: 30
    property real depth: 12
    property int pines: 20
    property int trees: 2
    property int seed: 1

    Scattered {
        area: Qt.vector2d(wood.width, wood.depth); count: wood.pines; seed: wood.seed; natural: true
        Pine {}
    }
    Scattered {
        area: Qt.vector2d(wood.width, wood.depth); count: wood.trees; seed: wood.seed + 1; natural: true
        Tree { tone: wood.seed % 3; sides: 9 }
    }
}
