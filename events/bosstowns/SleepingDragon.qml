import QtQuick
import QtQuick3D
import Fernhallow

/// The dragon of Snoring Peak, asleep on its hoard. Now and then it does something in its sleep. Once it is awake it
/// sits up and spreads its wings.
Node {
    id: dragon

    property bool awake: false
    readonly property color hide: "#cf6a4d"
    readonly property color belly: "#f3cf9b"
    readonly property color wing: "#b34f45"
    readonly property color horn: "#fff1d2"
    /// The phase of its breath; 1 is fully breathed in.
    property real breath: 0

    component Wing: Group {
        Slab {
            points: [-0.4, 0.4, -4.4, -4.4, -3, -4.6, -2, -6.4, -0.4, -5.4, 1.6, -6.6, 2.4, -4.8, 4.6, -4.4, 0.6, 0.4]
            height: 0.25; color: dragon.wing
        }
        Drum { at: "0,0.2,0.3"; tilt: "-90,0,0"; turn: 0; radius: 0.34; top: 0.12; height: 6.6; sides: 6; color: dragon.hide }
        Drum { at: "0,0.2,0.3"; tilt: "-90,0,0"; turn: 42; radius: 0.34; top: 0.12; height: 6.4; sides: 6; color: dragon.hide }
        Drum { at: "0,0.2,0.3"; tilt: "-90,0,0"; turn: -42; radius: 0.34; top: 0.12; height: 6.4; sides: 6; color: dragon.hide }
    }
    component Foot: Group {
        Ball { size: "2.6,1.5,3.2"; sides: 9; color: dragon.hide }
        Repeated {
            at: "-0.75,0,1.35"; count: 3; step: "0.75,0,0"
            Drum { tilt: "70,0,0"; radius: 0.26; top: 0; height: 0.8; sides: 5; color: dragon.horn }
        }
    }

    // The rock, and the dragon's hoard
    Solid {
        parts: [
            Slab {
                points: [-17, 1, -14, -7, -6, -10.5, 4, -10, 13, -8, 17.5, -1, 15, 6, 7, 10.5, -3, 10, -12, 8.5]
                height: 2.2; taper: 0.93; color: Qt.darker(Theme.stone, 1.1)
            },
            Slab {
                at: "0,2.1,0"; points: [-14.5, 1, -12, -6, -5, -9, 4, -8.6, 11, -6.6, 15, -1, 13, 5, 6, 8.8, -3, 8.6, -10.5, 7]
                height: 2; taper: 0.94; color: Theme.stone
            },
            Slab {
                at: "0,4.12,0"; points: [-12.8, 0.8, -10.6, -5, -4, -7.8, 4, -7.4, 10, -5.6, 13.2, -1, 11.6, 4.4, 5, 7.6, -3, 7.4, -9.4, 6]
                color: Qt.lighter(Theme.stone, 1.1)
            },
            Ball { at: "-15.4,-1,4.6"; size: "5,4,4.4"; sides: 7; color: Theme.stone },
            Ball { at: "15.6,-1,5.6"; turn: 50; size: "4.4,3.4,4"; sides: 6; color: Qt.darker(Theme.stone, 1.08) },
            Ball { at: "-12.6,2.6,-6"; size: "5,4.6,4"; sides: 7; color: Qt.lighter(Theme.stone, 1.04) },
            Ball { at: "12.4,2.6,-5.4"; size: "4,3.6,4"; sides: 7; color: Theme.stone },
            Ball { at: "-12.4,6.2,-6"; size: "3.4,1.4,2.8"; sides: 8; color: Theme.leaves[1] },
            // Gold
            Ball { at: "0.6,3.3,2.4"; size: "17,2,8.6"; sides: 14; color: Theme.money },
            Scattered {
                at: "0.8,4.7,5.6"; area: "15,2.6"; count: 34; seed: 5; shade: 0.2
                Drum { tilt: "14,0,10"; radius: 0.42; height: 0.16; sides: 9; color: Theme.money }
            },
            Scattered {
                at: "-9,4.2,1.4"; area: "4,5"; count: 14; seed: 8; shade: 0.2
                Drum { radius: 0.42; height: 0.16; sides: 9; color: Theme.money }
            },
            Group {
                at: "10.4,4.2,-2.6"; turn: -24
                Box { size: "2.8,1.5,1.9"; color: Theme.beam }
                Drum { at: "-1.4,1.5,0"; tilt: "0,0,-90"; radius: 0.95; height: 2.8; sides: 12; color: Theme.plank }
                Box { at: "0,0.9,0.95"; size: "0.6,0.8,0.2"; color: Theme.money }
            },
            Drum { at: "-7.4,4.2,4.6"; radius: 0.35; top: 0.6; height: 1.1; sides: 8; color: Theme.diamonds },
            Ball { at: "6.4,4.8,6.8"; size: "0.8,0.8,0.8"; sides: 5; color: Theme.workers },
            Ball { at: "-1.6,5,7"; size: "0.8,0.8,0.8"; sides: 5; color: Theme.diamonds }
        ]
    }

    Node {
        id: body

        position: Qt.vector3d(0, 4.4, -0.6)
        scale: Qt.vector3d(1 + 0.015 * dragon.breath, 1 + 0.07 * dragon.breath, 1 + 0.02 * dragon.breath)

        Solid {
            parts: [
                Ball { at: "0,-0.6,-1.6"; size: "12,7,8"; sides: 16; color: dragon.hide },
                Ball { at: "5,-0.4,-0.4"; size: "6.4,6,6.6"; sides: 13; color: dragon.hide },
                Ball { at: "-4.8,-0.4,-0.4"; size: "6,5.6,6"; sides: 13; color: dragon.hide },
                Foot { at: "5.4,0,3.2"; turn: 12 },
                Foot { at: "-1.6,0,3.4"; turn: -18; scale: 0.85 },
                Repeated {
                    at: "-4,5.4,-0.8"; count: 5; step: "2,0,0"
                    Drum { radius: 0.6; top: 0; height: 1.7; sides: 5; color: dragon.horn }
                },
                // The tail, all around
                Ball { at: "8.6,-0.3,-0.6"; size: "4.6,4,4.6"; sides: 11; color: dragon.hide },
                Ball { at: "10,-0.2,2"; size: "3.8,3.2,3.8"; sides: 10; color: dragon.hide },
                Ball { at: "9.6,-0.1,4.4"; size: "3.2,2.6,3.2"; sides: 10; color: dragon.hide },
                // The chest and the neck, which lie under the head while it sleeps
                Group {
                    visible: dragon.awake
                    Ball { at: "-3.4,1.2,1.4"; size: "6,7,5.4"; sides: 13; color: dragon.hide }
                    Ball { at: "-3.6,1.4,2.6"; size: "4,5.8,4"; sides: 12; color: dragon.belly }
                    Ball { at: "-4.2,6,1.6"; size: "4.4,4.6,4.2"; sides: 12; color: dragon.hide }
                    Ball { at: "-4.8,8.4,2"; size: "3.8,4.2,3.8"; sides: 12; color: dragon.hide }
                }
            ]
        }
        // Half folded wings
        Node {
            id: wings

            position: Qt.vector3d(-0.6, 4.8, -2.4)

            Solid { parts: Wing { at: dragon.awake ? "-4.4,2,-1" : "-1.8,0,0"; turn: dragon.awake ? 34 : 24; tilt: dragon.awake ? "80,0,50" : "62,0,0"; scale: dragon.awake ? 2 : 1 } }
            Solid { parts: Wing { at: "2.6,0,0.2"; turn: dragon.awake ? -34 : -14; tilt: dragon.awake ? "80,0,-50" : "56,0,0"; scale: dragon.awake ? 2 : 1.1 } }
        }
    }
    // The tip of the tail
    Node {
        id: tail

        position: Qt.vector3d(8.4, 4.3, 5.4)

        Solid {
            parts: [
                Ball { at: "-0.4,0,0.4"; size: "2.8,2.2,2.8"; sides: 9; color: dragon.hide },
                Ball { at: "-2.2,0,1"; size: "2.4,1.8,2.2"; sides: 9; color: dragon.hide },
                Ball { at: "-3.8,0.1,1.2"; size: "2,1.4,1.7"; sides: 8; color: dragon.hide },
                Slab { at: "-4.9,0.4,1.2"; points: [0.6, -0.5, -0.6, -1.5, -2.6, 0, -0.6, 1.5, 0.6, 0.5]; height: 0.6; color: dragon.wing }
            ]
        }
    }
    Node {
        id: head

        position: dragon.awake ? Qt.vector3d(-5, 14.6, 2) : Qt.vector3d(-6, 4.6, 2)
        eulerRotation.y: 14
        scale: Qt.vector3d(1.2, 1.2, 1.2)

        Solid {
            parts: [
                Ball { at: "0.4,-0.2,-0.8"; size: "4.4,4.4,4.4"; sides: 11; color: dragon.hide },
                Ball { at: "0,0,2"; size: "5.4,4.6,5"; sides: 14; color: dragon.hide },
                Ball { at: "0,-0.1,4.5"; size: "4.3,3,3.8"; sides: 12; color: dragon.belly },
                Ball { at: "0,-0.5,4.5"; size: "4.6,1.9,4"; sides: 12; color: Qt.darker(dragon.belly, 1.12) },
                Repeated {
                    at: "-0.8,2.25,5.5"; count: 2; step: "1.6,0,0"
                    Ball { size: "0.7,0.5,0.6"; sides: 8; color: dragon.wing }
                },
                // Horns and ears
                Group {
                    at: "-1.5,3.8,1"
                    Drum { tilt: "-34,0,16"; radius: 0.55; top: 0; height: 2.8; sides: 7; color: dragon.horn }
                    Ball { at: "-1.2,-0.9,0.2"; tilt: "0,0,30"; size: "2.2,0.7,1.2"; sides: 7; color: dragon.wing }
                },
                Group {
                    at: "1.5,3.8,1"
                    Drum { tilt: "-34,0,-16"; radius: 0.55; top: 0; height: 2.8; sides: 7; color: dragon.horn }
                    Ball { at: "1.2,-0.9,0.2"; tilt: "0,0,-30"; size: "2.2,0.7,1.2"; sides: 7; color: dragon.wing }
                }
            ]
        }
        // The left eye opens now and then
        Repeater3D {
            model: 2
            Node {
                required property int index
                readonly property real lift: index ? 0 : lid.lift

                position: Qt.vector3d(index ? 1.4 : -1.4, 3.2, 3.1)
                eulerRotation.x: 38

                Solid {
                    parts: [
                        Ball { size: "1.7,1.5,1.6"; sides: 10; color: Theme.cloth },
                        Ball { at: "0,0.95,0.2"; size: "0.8,0.7,0.9"; sides: 9; color: Theme.darkWood }
                    ]
                }
                Solid {
                    visible: !dragon.awake
                    position: Qt.vector3d(0, 0.2 * parent.lift, -1.1 * parent.lift)
                    parts: [
                        Ball { at: "0,-0.1,0"; size: "2.1,1.9,2"; sides: 10; color: Qt.lighter(dragon.hide, 1.12) },
                        Ribbon { at: "0,1.82,0.2"; points: [-0.95, -0.3, -0.5, 0.22, 0, 0.38, 0.5, 0.22, 0.95, -0.3]; width: 0.3; color: Theme.darkWood }
                    ]
                }
            }
        }
        Smoke { rising: !dragon.awake; position: Qt.vector3d(-1.6, 2, 5.8); eulerRotation.y: 180; scale: Qt.vector3d(0.7, 0.7, 0.7) }
    }
    QtObject { id: lid; property real lift: 0 }

    SequentialAnimation on breath {
        running: dragon.visible
        loops: Animation.Infinite
        NumberAnimation { to: 1; duration: 1900; easing.type: Easing.InOutSine }
        NumberAnimation { to: 0; duration: 2300; easing.type: Easing.InOutSine }
    }

    // The animations of the sleeping dragon, which play one after the other
    readonly property list<Animation> idles: [
        SequentialAnimation {
            NumberAnimation { target: head; property: "eulerRotation.x"; to: -9; duration: 900; easing.type: Easing.InOutSine }
            NumberAnimation { target: head; property: "eulerRotation.x"; to: 0; duration: 1300; easing.type: Easing.InOutSine }
        },
        SequentialAnimation {
            loops: 2
            NumberAnimation { target: tail; property: "eulerRotation.y"; to: -16; duration: 350; easing.type: Easing.OutQuad }
            NumberAnimation { target: tail; property: "eulerRotation.y"; to: 0; duration: 600; easing.type: Easing.OutBack }
        },
        SequentialAnimation {
            NumberAnimation { target: wings; property: "eulerRotation.x"; to: -7; duration: 160 }
            NumberAnimation { target: wings; property: "eulerRotation.x"; to: 6; duration: 200 }
            NumberAnimation { target: wings; property: "eulerRotation.x"; to: 0; duration: 400; easing.type: Easing.OutBack }
        },
        SequentialAnimation {
            NumberAnimation { target: lid; property: "lift"; to: 0.7; duration: 500; easing.type: Easing.OutQuad }
            PauseAnimation { duration: 1400 }
            NumberAnimation { target: lid; property: "lift"; to: 0; duration: 700; easing.type: Easing.InOutSine }
        }
    ]
    Timer {
        running: dragon.visible && !dragon.awake
        repeat: true
        interval: 4600
        onTriggered: dragon.idles[Math.floor(Math.random() * 4)].restart()
    }
}
