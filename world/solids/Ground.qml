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

    castsShadows: false
    parts: [
        Slab {
            points: [-0.5, -0.5, 0.5, -0.5, 0.5, 0.5, -0.5, 0.5].map((share, i) =>
                share * (i % 2 ? ground.depth : ground.width))
            color: ground.color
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
