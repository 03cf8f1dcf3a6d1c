import QtQuick
import QtQuick3D
import Fernhallow

/// An open hall with a great saw blade; later a water wheel drives it.
Building {
    id: sawmill

    size: Qt.vector3d(15, 8, 10)
    roof: Theme.roofs[3]
    parts: [
        Box { at: "-1,0,-0.6"; size: "10.4,0.5,7"; color: Theme.stone },
        Repeated {
            at: "-5.8,0.4,2.5"; count: 3; step: "4.8,0,0"
            Box { size: "0.5,4.2,0.5"; color: Theme.beam }
            Box { at: "0,0,-6"; size: "0.5,4.2,0.5"; color: Theme.beam }
            Box { at: "0.7,3,0"; tilt: "0,0,-45"; size: "0.25,1.4,0.25"; bevel: 0.03; color: Theme.beam }
        },
        Box { at: "-1,0.4,-3.4"; size: "9.6,4.2,0.3"; color: Theme.plank },
        Gable { at: "-1,4.5,-0.6"; size: "9.8,2.8,6.2"; color: Theme.plank },
        Roof { at: "-1,4.3,-0.6"; size: "11.6,3,7.6"; color: sawmill.roof },
        // Saw bench with a log
        Box { at: "-1,0.5,1.6"; size: "6.6,1,1.8"; color: Theme.plank },
        Drum { at: "-3.9,1.95,1.3"; tilt: "0,0,-90"; radius: 0.45; height: 5; sides: 8; color: Theme.beam },
        PlankPile { at: "6.4,0,1.4"; layers: 2 + sawmill.visualsLevel * 2; turn: 4 },
        LogPile { at: "-1.4,0,5"; rows: 2; length: 4.6 },
        Group {
            visible: sawmill.visualsLevel > 1
            PlankPile { at: "6.4,0,-2.2"; layers: 7; turn: -5 }
            Chimney { at: "-4.6,5.6,-2"; height: 3.4 }
        },
        Group {
            visible: sawmill.visualsLevel > 2
            Box { at: "-7.6,0,-0.6"; size: "2,0.5,6.6"; color: Theme.stone }
            Box { at: "-7.6,0.3,-0.6"; size: "1.4,0.3,6.2"; color: Theme.water }
            // A golden blade over the ridge
            Group {
                at: "-0.4,9,-0.8"; tilt: "90,0,0"
                Drum { radius: 2.3; height: 0.3; sides: 16; color: Theme.money }
                Drum { at: "0,-0.1,0"; radius: 0.6; height: 0.5; sides: 8; color: Theme.beam }
                Repeated {
                    count: 10; turnStep: 36
                    Box { at: "0,0,2.2"; turn: 45; size: "0.9,0.3,0.9"; bevel: 0.02; color: Theme.money }
                }
            }
        }
    ]

    Solid {
        position: Qt.vector3d(-0.2, 2, 2.3)
        eulerRotation.z: -turning.angle * 5
        parts: [
            Drum { at: "0,0,-0.08"; tilt: "90,0,0"; radius: 1.65; height: 0.16; sides: 18; color: Theme.iron },
            Drum { at: "0,0,-0.12"; tilt: "90,0,0"; radius: 0.4; height: 0.24; sides: 8; color: Theme.money },
            Group {
                tilt: "90,0,0"
                Repeated {
                    count: 12; turnStep: 30
                    Box { at: "0,-0.08,1.6"; turn: 45; size: "0.5,0.16,0.5"; bevel: 0.02; color: Theme.iron }
                }
            }
        ]
    }
    Solid {
        visible: sawmill.visualsLevel > 2
        position: Qt.vector3d(-7.6, 2.6, -0.6)
        eulerRotation.x: turning.angle
        parts: Group {
            tilt: "0,0,90"
            Repeated {
                count: 10; turnStep: 36
                Box { at: "0,-0.8,2.3"; size: "1,1.6,0.25"; color: Theme.plank }
                Box { at: "0,-0.5,1.2"; size: "0.2,0.2,2.3"; bevel: 0.02; color: Theme.beam }
                Box { at: "0,0.3,1.2"; size: "0.2,0.2,2.3"; bevel: 0.02; color: Theme.beam }
            }
        }
    }
    Sparks {
        position: Qt.vector3d(0.9, 2, 2.6)
        size: "0.25,0.25,0.25"; color: Theme.sand
        emitter: AnimationBasedParticleEmission {
            position: turning.angle / 120
            emissionCurve: [Qt.point(0.1, 0), Qt.point(0.35, 1.9), Qt.point(0.6, 0)]
            velocity: "2.5,3.5,2.5"; scatter: 1.2
        }
    }
    Turning { id: turning; speed: 70 * sawmill.pace }
}
