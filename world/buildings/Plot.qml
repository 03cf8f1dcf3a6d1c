import QtQuick
import QtQuick3D
import Fernhallow

/// Where a building may stand one day: turned soil between pegs and ropes, with a sign that beckons when it can be
/// built.
Solid {
    id: plot

    property vector3d size
    property bool beckons: false

    readonly property real halfWidth: size.x * 0.42
    readonly property real halfDepth: size.z * 0.42

    parts: [
        Slab {
            at: "0,0.12,0"
            points: [-1, -1, 0, -1.08, 1, -1, 1.05, 0, 1, 1, 0, 1.06, -1, 1, -1.06, 0].map((share, i) =>
                share * (i % 2 ? plot.halfDepth : plot.halfWidth))
            color: Theme.bank
        },
        Meadow {
            at: "0,0.1,0"; width: plot.halfWidth * 2; depth: plot.halfDepth * 2; tufts: 14; flowers: 3
            seed: plot.size.x
        },
        Repeated {
            at: Qt.vector3d(-plot.halfWidth * 0.6, 0.1, -plot.halfDepth * 0.35)
            count: 3; step: Qt.vector3d(plot.halfWidth * 0.6, 0, plot.halfDepth * 0.3)
            Slab {
                points: [-1.3, -0.4, 0.4, -0.6, 1.5, 0, 0.3, 0.6, -1.2, 0.4]; height: 0.16; taper: 0.8
                color: Theme.soil
            }
        },
        Repeated {
            at: Qt.vector3d(-plot.halfWidth, 0, -plot.halfDepth); count: 2; step: Qt.vector3d(plot.halfWidth * 2, 0, 0)
            Drum { radius: 0.2; top: 0.16; height: 1.3; sides: 6; color: Theme.beam }
            Drum {
                at: Qt.vector3d(0, 0, plot.halfDepth * 2); radius: 0.2; top: 0.16; height: 1.3; sides: 6
                color: Theme.beam
            }
            Box {
                at: Qt.vector3d(0, 0.95, plot.halfDepth); size: Qt.vector3d(0.12, 0.12, plot.halfDepth * 2)
                bevel: 0.01; color: Theme.cloth
            }
        },
        Repeated {
            at: Qt.vector3d(0, 0.95, -plot.halfDepth); count: 2; step: Qt.vector3d(0, 0, plot.halfDepth * 2)
            Box { size: Qt.vector3d(plot.halfWidth * 2, 0.12, 0.12); bevel: 0.01; color: Theme.cloth }
        },
        PlankPile {
            at: Qt.vector3d(plot.halfWidth * 0.45, 0.1, -plot.halfDepth * 0.45); turn: 20; scale: 0.8; layers: 2
        }
    ]

    Solid {
        id: sign

        scale: Qt.vector3d(1.5, 1.5, 1.5)
        eulerRotation.x: -14
        parts: [
            Drum { radius: 0.16; height: 2.4; sides: 6; color: Theme.beam },
            Box { at: "0,2,0"; size: "2.7,2,0.3"; color: plot.beckons ? Theme.yes : Theme.plank },
            // A hammer
            Box { at: "0,2.25,0.2"; tilt: "0,0,-35"; size: "0.24,1.3,0.16"; bevel: 0.03; color: Theme.cloth },
            Box { at: "0.7,3.1,0.2"; tilt: "0,0,-35"; size: "1,0.45,0.2"; bevel: 0.05; color: Theme.cloth }
        ]

        SequentialAnimation on y {
            running: plot.beckons && plot.visible
            loops: Animation.Infinite
            NumberAnimation { to: 0.7; duration: 260; easing.type: Easing.OutQuad }
            NumberAnimation { to: 0; duration: 260; easing.type: Easing.InQuad }
            PauseAnimation { duration: 900 }
        }
    }
}
