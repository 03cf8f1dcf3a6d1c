import QtQuick
import Fernhallow

/// The meadow under everything: patches of other greens, tufts and flowers. Paths and rivers are further `parts` of it.
Solid {
    id: ground

    property real width: 220
    property real depth: 160
    property int seed: 1

    castsShadows: false
    parts: [
        Slab {
            points: [-0.5, -0.5, 0.5, -0.5, 0.5, 0.5, -0.5, 0.5].map((share, i) => share * (i % 2 ? ground.depth : ground.width))
            color: Theme.ground
        },
        Scattered {
            at: "0,0.015,0"
            area: Qt.vector2d(ground.width, ground.depth); count: ground.width * ground.depth / 900; seed: ground.seed; shade: 0.02
            Slab { points: [-9, -3, 0, -6, 9, -4, 7, 3, -2, 6, -10, 4]; color: Theme.patches[0] }
        },
        Scattered {
            at: "0,0.03,0"
            area: Qt.vector2d(ground.width, ground.depth); count: ground.width * ground.depth / 1400; seed: ground.seed + 1; shade: 0.02
            Slab { points: [-6, -3, 2, -5, 8, 0, 3, 4, -6, 4]; color: Theme.patches[1] }
        },
        Scattered {
            area: Qt.vector2d(ground.width * 0.6, ground.depth * 0.6); count: 90; seed: ground.seed + 2
            Drum { radius: 0.22; top: 0; height: 0.7; sides: 4; color: Theme.leaves[0] }
            Drum { at: "0.3,0,0.1"; tilt: "0,0,-20"; radius: 0.2; top: 0; height: 0.6; sides: 4; color: Theme.leaves[0] }
            Drum { at: "-0.3,0,0.1"; tilt: "0,0,20"; radius: 0.2; top: 0; height: 0.5; sides: 4; color: Theme.leaves[1] }
        },
        Scattered {
            area: Qt.vector2d(ground.width * 0.6, ground.depth * 0.6); count: 60; seed: ground.seed + 3
            Ball { at: "0,0.2,0"; size: "0.4,0.3,0.4"; sides: 5; color: "#fff6dc" }
            Ball { at: "0.7,0.15,0.4"; size: "0.35,0.3,0.35"; sides: 5; color: "#f6d365" }
            Ball { at: "-0.5,0.15,0.6"; size: "0.35,0.3,0.35"; sides: 5; color: "#f0a6a0" }
        }
    ]
}
