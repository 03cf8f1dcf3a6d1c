import QtQuick
import QtQuick3D
import Fernhallow

/// An empty building plot with cornerstones and a stake. Once the building can be built, the soil is dug and a sign
/// stands there.
Solid {
    id: plot

    property vector3d size
    property bool beckons: false
    /// The seed of the plants on the plot, so that no two plots are alike.
    property int seed: 0

    readonly property real halfWidth: size.x * 0.42
    readonly property real halfDepth: size.z * 0.42

    component Outline: Slab {
        property real girth: 1

        points: [-0.86, -0.84, 0, -1.06, 0.86, -0.86, 1.06, 0.1, 0.86, 0.86, 0, 1.06, -0.88, 0.86, -1.08, -0.1].map((share, i) =>
            share * girth * (i % 2 ? plot.halfDepth : plot.halfWidth))
    }

    parts: [
        Group {
            visible: !plot.beckons
            Outline { at: "0,0.05,0"; color: Theme.bank }
            Outline { at: "0,0.07,0"; girth: 0.9; color: Theme.patches[1] }
            Meadow {
                width: plot.halfWidth * 1.5; depth: plot.halfDepth * 1.4; tufts: 14; flowers: 8; seed: plot.seed
            }
            // Cornerstones
            Repeated {
                at: Qt.vector3d(-plot.halfWidth * 0.78, 0, -plot.halfDepth * 0.76)
                count: 2; step: Qt.vector3d(plot.halfWidth * 1.56, 0, 0)
                Repeated {
                    count: 2; step: Qt.vector3d(0, 0, plot.halfDepth * 1.52)
                    Box { size: "1.2,0.7,1.2"; bevel: 0.15; color: Theme.stone }
                }
            }
            Group {
                at: Qt.vector3d(0, 0, plot.halfDepth * 0.5)
                Drum { radius: 0.18; height: 2.2; sides: 6; color: Theme.beam }
                Box { at: "0,1.5,0.16"; turn: 8; size: "2.2,1.1,0.2"; bevel: 0.06; color: Theme.plank }
            }
        },
        Group {
            visible: plot.beckons
            Outline { at: "0,0.1,0"; color: Theme.soil }
            Outline { at: "0,0.14,0"; girth: 0.94; color: Theme.path }
            Repeated {
                at: Qt.vector3d(-plot.halfWidth, 0, -plot.halfDepth); count: 2; step: Qt.vector3d(plot.halfWidth * 2, 0, 0)
                Drum { radius: 0.24; top: 0.2; height: 1.6; sides: 6; color: Theme.beam }
                Drum {
                    at: Qt.vector3d(0, 0, plot.halfDepth * 2); radius: 0.24; top: 0.2; height: 1.6; sides: 6
                    color: Theme.beam
                }
                Box {
                    at: Qt.vector3d(0, 1.15, plot.halfDepth); size: Qt.vector3d(0.18, 0.18, plot.halfDepth * 2)
                    bevel: 0.01; color: Theme.cloth
                }
            }
            Repeated {
                at: Qt.vector3d(0, 1.15, -plot.halfDepth); count: 2; step: Qt.vector3d(0, 0, plot.halfDepth * 2)
                Box { size: Qt.vector3d(plot.halfWidth * 2, 0.18, 0.18); bevel: 0.01; color: Theme.cloth }
            }
            PlankPile { at: Qt.vector3d(plot.halfWidth * 0.58, 0.1, -plot.halfDepth * 0.4); turn: 20 }
            Crate { at: Qt.vector3d(-plot.halfWidth * 0.66, 0.1, -plot.halfDepth * 0.5); turn: 30; scale: 1.2 }
            Sack { at: Qt.vector3d(-plot.halfWidth * 0.4, 0.1, -plot.halfDepth * 0.6); scale: 1.2 }
            LogPile { at: Qt.vector3d(-plot.halfWidth * 0.55, 0.1, plot.halfDepth * 0.5); turn: -14; rows: 2; length: 3 }
        }
    ]

    Solid {
        id: sign

        visible: plot.beckons
        scale: Qt.vector3d(1.5, 1.5, 1.5)
        eulerRotation.x: -14
        parts: [
            Drum { radius: 0.2; height: 2; sides: 6; color: Theme.beam },
            Drum { at: "0,2.7,0"; tilt: "90,0,0"; radius: 1.55; height: 0.26; sides: 24; color: Theme.cloth },
            Drum { at: "0,2.7,0.1"; tilt: "90,0,0"; radius: 1.3; height: 0.26; sides: 24; color: Theme.yes },
            // A hammer
            Box { at: "-0.1,1.95,0.4"; tilt: "0,0,-35"; size: "0.26,1.3,0.16"; bevel: 0.03; color: Theme.cloth },
            Box { at: "0.45,2.75,0.4"; tilt: "0,0,-35"; size: "1.05,0.5,0.2"; bevel: 0.05; color: Theme.cloth }
        ]

        SequentialAnimation on y {
            running: plot.beckons && plot.visible
            loops: Animation.Infinite
            NumberAnimation { to: 1.4; duration: 260; easing.type: Easing.OutQuad }
            NumberAnimation { to: 0; duration: 240; easing.type: Easing.InQuad }
            NumberAnimation { to: 0.5; duration: 130; easing.type: Easing.OutQuad }
            NumberAnimation { to: 0; duration: 120; easing.type: Easing.InQuad }
            PauseAnimation { duration: 900 }
        }
    }
}
