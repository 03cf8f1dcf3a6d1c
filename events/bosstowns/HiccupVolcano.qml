import QtQuick
import QtQuick3D
import Fernhallow

/// Mount Hiccup, a volcano with a face that hiccups every few seconds.
Node {
    id: volcano

    readonly property color rock: "#9a7358"
    readonly property color lava: "#f2853f"
    readonly property color glow: "#ffd25e"
    /// The progress of a hiccup, from 0 to 1.
    property real hiccup: 0

    Solid {
        parts: [
            Ball { at: "0,-4,0"; size: "34,9,29"; sides: 16; color: Theme.leaves[1] },
            Bush { at: "-12.6,0.8,8.6"; scale: 1.3 }, Bush { at: "12.4,0.8,8.8"; turn: 50; scale: 1.2 },
            Bush { at: "15.6,0.2,-1"; turn: 90; scale: 1.3 }, Bush { at: "-15.8,0.2,-2"; turn: 10; scale: 1.4 },
            Bush { at: "3.4,0.6,13"; turn: 120 }, Bush { at: "-4.6,0.6,12.8"; turn: 200; scale: 1.1 },
            Palm { at: "-14,0,6"; scale: 1.1 }, Palm { at: "14.4,0,5"; turn: 160 }, Palm { at: "11,0,-9"; turn: 60; scale: 1.2 },
            Palm { at: "-11,0,-9"; turn: 220 }, Rock { at: "8.4,0.8,10.6" }, Rock { at: "-9,0.8,10.4"; turn: 80; scale: 0.8 }
        ]
    }
    Node {
        id: mountain

        // The volcano first shrinks, then jumps
        readonly property real jump: Math.sin(volcano.hiccup * Math.PI * 3) * (1 - volcano.hiccup)

        scale: Qt.vector3d(1 + 0.05 * jump, 1 - 0.09 * jump, 1 + 0.05 * jump)

        Solid {
            parts: [
                Drum { radius: 12.4; top: 8.6; height: 6.4; sides: 13; color: volcano.rock },
                Drum { at: "0,6.2,0"; turn: 14; radius: 8.9; top: 5; height: 6.8; sides: 13; color: Qt.lighter(volcano.rock, 1.08) },
                Drum { at: "0,12.8,0"; radius: 5.5; top: 5; height: 1.2; sides: 13; color: Qt.darker(volcano.rock, 1.16) },
                Drum { at: "0,13.3,0"; radius: 4; height: 0.8; sides: 13; color: volcano.lava },
                Drum { at: "0,13.4,0"; radius: 2.4; height: 0.85; sides: 11; color: volcano.glow },
                // Lava on the slopes
                Repeated {
                    at: "0,12.2,0"; turn: 52; count: 3; turnStep: 104
                    Ball { at: "0,0,4.9"; size: "2.4,2.2,1.4"; sides: 8; color: volcano.lava }
                    Ball { at: "0,-2.8,5.8"; tilt: "-30,0,0"; size: "1.7,4.2,1.2"; sides: 8; color: volcano.lava }
                    Ball { at: "0.2,-4.4,7.1"; size: "2.2,2,1.5"; sides: 8; color: volcano.glow }
                },
                Ball { at: "-7,3,6.6"; size: "4,3,3"; sides: 7; color: Qt.darker(volcano.rock, 1.1) },
                Ball { at: "8.4,2,5"; size: "3.6,3,3"; sides: 7; color: Qt.lighter(volcano.rock, 1.12) },
                // Cheeks
                Repeated {
                    at: "-4.6,4.6,8.6"; count: 2; step: "9.2,0,0"
                    Ball { size: "2.2,1.3,1"; sides: 9; color: Theme.roofs[4] }
                }
            ]
        }
        Repeater3D {
            model: 2
            Node {
                required property int index

                position: Qt.vector3d(index ? 2.7 : -2.7, 7.6, 7.9)
                eulerRotation.x: -24
                // The eyes are wide open while it hiccups
                scale: Qt.vector3d(1, volcano.hiccup > 0 && volcano.hiccup < 0.6 ? 1.25 : lids.open, 1)

                Solid {
                    parts: [
                        Ball { at: "0,-1.2,0"; size: "2.5,2.5,1.2"; sides: 12; color: Theme.cloth },
                        Ball { at: "0,-0.8,0.5"; size: "1.2,1.5,0.7"; sides: 10; color: Theme.darkWood },
                        Ball { at: "0.24,0.1,1"; size: "0.4,0.4,0.3"; sides: 6; color: Theme.cloth }
                    ]
                }
            }
        }
        Solid {
            readonly property real gape: volcano.hiccup > 0 && volcano.hiccup < 0.5 ? 1 : 0.34

            position: Qt.vector3d(0, 4.5, 9.8)
            eulerRotation.x: -26
            scale: Qt.vector3d(1.4 - gape * 0.4, gape, 1)
            parts: Ball { at: "0,-1,0"; size: "2,2,0.9"; sides: 11; color: Theme.darkWood }
        }
    }
    Smoke { position: Qt.vector3d(0, 14, 0); scale: Qt.vector3d(2, 1.6, 2) }
    // Lumps that fly out
    Repeater3D {
        model: 6
        Solid {
            required property int index
            readonly property real reach: volcano.hiccup * (6 + index % 3 * 2)

            visible: volcano.hiccup > 0.02 && volcano.hiccup < 0.98
            position: Qt.vector3d(Math.cos(index * 1.05 + 0.4) * reach, 14 + 30 * volcano.hiccup * (0.9 - volcano.hiccup),
                                  Math.sin(index * 1.05 + 0.4) * reach)
            parts: Ball { size: "1.3,1.3,1.3"; sides: 7; color: index % 2 ? volcano.lava : volcano.glow }
        }
    }

    QtObject {
        id: lids

        property real open: 1

        SequentialAnimation on open {
            running: volcano.visible
            loops: Animation.Infinite
            PauseAnimation { duration: 2700 }
            NumberAnimation { to: 0.1; duration: 90 }
            NumberAnimation { to: 1; duration: 140 }
        }
    }
    SequentialAnimation on hiccup {
        running: volcano.visible
        loops: Animation.Infinite
        PauseAnimation { duration: 3800 }
        NumberAnimation { from: 0; to: 1; duration: 1300 }
        PropertyAction { value: 0 }
    }
}
