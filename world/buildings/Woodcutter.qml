import QtQuick
import QtQuick3D
import Fernhallow

/// A log cabin among stumps, with an axe at work.
Building {
    id: woodcutter

    size: Qt.vector3d(14, 8, 10)
    roof: Theme.pines[0]
    parts: [
        Group {
            at: "-2.8,0,-1.5"
            Box { size: "7.2,0.6,5.8"; color: Theme.stone }
            Repeated {
                at: "-3.4,0.85,2.5"; count: 5; step: "0,0.72,0"
                Drum { tilt: "0,0,-90"; radius: 0.42; height: 6.8; sides: 8; color: Theme.beam }
                Drum { at: "0.3,0.2,0.4"; tilt: "-90,0,0"; radius: 0.42; height: 5.8; sides: 8; color: Theme.beam }
                Drum { at: "6.5,0.2,0.4"; tilt: "-90,0,0"; radius: 0.42; height: 5.8; sides: 8; color: Theme.beam }
            }
            Box { at: "0,0.5,0"; size: "6.2,3.6,4.8"; color: Theme.darkWood }
            Gable { at: "0,4.1,0"; size: "6.4,2.8,5.4"; color: Theme.plank }
            Roof { at: "0,3.9,0"; size: "8,3,6.4"; color: woodcutter.roof }
            Door { at: "-1.4,0.1,2.9" }
            Windowpane { at: "1.6,1.5,2.8" }
            Chimney { at: "2,5,-1" }
        },
        LogPile { at: "4.6,0,-2.4"; rows: woodcutter.visualsLevel + 1; length: 4.4 },
        // Stump with the log that is being split
        Drum { at: "3.4,0,3.2"; radius: 0.85; top: 0.7; height: 0.9; sides: 9; color: Theme.beam },
        Drum { at: "3.4,0.9,3.2"; radius: 0.62; height: 0.04; sides: 9; color: Theme.path },
        Drum { at: "6.4,0,2.4"; radius: 0.6; top: 0.5; height: 0.6; sides: 8; color: Theme.beam },
        Drum { at: "-6.6,0,3.6"; radius: 0.6; top: 0.5; height: 0.6; sides: 8; color: Theme.beam },
        Group {
            visible: woodcutter.visualsLevel > 1
            House {
                at: "-7.6,0,-2"; width: 3.4; depth: 4.4; walls: 2.6; windows: 0; chimney: false
                roofColor: woodcutter.roof
            }
            LogPile { at: "-1,0,4"; rows: 2; length: 3.6; turn: 12 }
        },
        Group {
            visible: woodcutter.visualsLevel > 2
            LogPile { at: "4.6,0,-5.6"; rows: 3; length: 5 }
            Cart { at: "6.8,0,5"; turn: 150; load: Theme.beam }
            // A giant's axe, left in the roof
            Group {
                at: "-3.4,5.6,-0.6"; tilt: "0,0,-24"
                Drum { radius: 0.32; height: 6.4; sides: 7; color: Theme.plank }
                Box { at: "-0.9,4.6,0"; size: "2.8,1,0.7"; color: Theme.iron }
                Box { at: "-2.5,4.1,0"; size: "0.7,2.2,0.4"; color: Theme.cloth }
            }
        }
    ]

    Solid {
        readonly property real swing: Math.sin(turning.angle * Math.PI / 180)

        position: Qt.vector3d(5, 0.9, 3.2)
        eulerRotation.z: 40 - 42 * Math.max(0, swing)
        parts: [
            Box { at: "-0.6,0.9,0"; tilt: "0,0,64"; size: "0.18,2.2,0.18"; bevel: 0.03; color: Theme.plank },
            Box { at: "-2.2,1.4,0"; tilt: "0,0,64"; size: "0.9,0.5,0.2"; bevel: 0.05; color: Theme.iron }
        ]
    }
    Person {
        look: 5
        position: Qt.vector3d(5.6, 0, 3.2)
        eulerRotation.y: -80
    }
    Sparks {
        position: Qt.vector3d(3.4, 1, 3.2)
        size: "0.45,0.12,0.25"; color: Theme.path
        emitter: AnimationBasedParticleEmission {
            position: turning.angle / 360
            emissionCurve: [Qt.point(0.46, 0), Qt.point(0.52, 1.9), Qt.point(0.62, 0)]
            velocity: "-1,5,1"; scatter: 2
        }
    }
    Turning { id: turning; speed: 300 * woodcutter.pace }
    Smoke { position: Qt.vector3d(-0.8, 8, -2.5); rising: woodcutter.pace > 0 }
}
