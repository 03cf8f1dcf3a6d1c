import QtQuick
import Fernhallow

/// The meadow under everything, with patches of other greens. Paths and rivers are further `parts` of it.
Solid {
    id: ground

    property real width: 220
    property real depth: 160
    property color color: Theme.ground
    property list<color> patches: Theme.patches
    property int seed: 1

    parts: [
        Repeated {
            at: Qt.vector3d(-ground.width * 0.45, 0, -ground.depth * 0.45)
            count: 10; step: Qt.vector3d(ground.width / 10, 0, 0)
            Repeated {
                count: 10; step: Qt.vector3d(0, 0, ground.depth / 10)
                Box { at: "0,-1,0"; size: Qt.vector3d(ground.width / 10, 1, ground.depth / 10); bevel: 0; color: ground.color }
            }
        },
        Scattered {
            at: "0,0.015,0"
            area: Qt.vector2d(ground.width, ground.depth); count: ground.width * ground.depth / 900
            seed: ground.seed; shade: 0.02
            Slab { points: [-9, -3, 0, -6, 9, -4, 7, 3, -2, 6, -10, 4]; color: ground.patches[0] }
        },
        Scattered {
            at: "0,0.03,0"
            area: Qt.vector2d(ground.width, ground.depth); count: ground.width * ground.depth / 1400
            seed: ground.seed + 1; shade: 0.02
            Slab { points: [-6, -3, 2, -5, 8, 0, 3, 4, -6, 4]; color: ground.patches[1] }
        }
    ]
}
