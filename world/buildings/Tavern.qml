import QtQuick
import QtQuick3D
import Fernhallow

/// An inn of two storeys with a mug on its sign and tables before the door.
Building {
    id: tavern

    size: Qt.vector3d(14, 11, 10)
    roof: Theme.roofs[1]
    parts: [
        Group {
            at: "-0.6,0,-1.2"
            Box { size: "9.6,0.8,6.8"; color: Theme.stone }
            Box { size: "9,3.4,6.2"; color: Theme.plank }
            // The upper storey stands out, in half-timber
            Box { at: "0,3.3,0"; size: "9.8,3,7"; color: Theme.wall }
            Box { at: "0,3.2,0"; size: "10,0.4,7.2"; color: Theme.beam }
            Box { at: "0,6,0"; size: "10,0.4,7.2"; color: Theme.beam }
            Repeated {
                at: "-4.6,3.4,3.5"; count: 5; step: "2.3,0,0"
                Box { size: "0.35,2.8,0.2"; bevel: 0.03; color: Theme.beam }
            }
            Repeated {
                at: "-3.45,3.5,3.5"; count: 4; step: "2.3,0,0"
                Box { at: "0,0.6,0"; size: "1.1,1.4,0.16"; bevel: 0.03; color: Theme.lamplight }
            }
            Gable { at: "0,6.3,0"; size: "9.8,3.4,7"; color: Theme.wall }
            Roof { at: "0,6.1,0"; size: "10.8,3.6,7.8"; color: tavern.roof }
            Door { at: "-1.4,0.1,3.1" }
            Windowpane { at: "2.2,1.1,3.1"; boxColor: tavern.roof }
            Chimney { at: "3,7.4,-1.4" }
        },
        Barrel { at: "-5,0,3" }, Barrel { at: "-6.1,0,2.4" },
        Repeated {
            at: "1.8,0,4.8"; count: tavern.visualsLevel > 1 ? 2 : 1; step: "3.8,0,-0.6"
            Drum { radius: 0.2; height: 1; sides: 6; color: Theme.beam }
            Drum { at: "0,0.95,0"; radius: 1; height: 0.18; sides: 12; color: Theme.plank }
            Drum { at: "0.3,1.1,0"; radius: 0.18; height: 0.35; sides: 7; color: Theme.money }
            Drum { at: "-1.5,0,0"; radius: 0.38; height: 0.6; sides: 8; color: Theme.plank }
            Drum { at: "1.5,0,0"; radius: 0.38; height: 0.6; sides: 8; color: Theme.plank }
        },
        Group {
            visible: tavern.visualsLevel > 1
            House {
                at: "6.4,0,-1.6"; width: 4.4; depth: 5.4; walls: 3.2; windows: 1; chimney: false
                roofColor: tavern.roof
            }
            Lantern { at: "-3.6,0,4.6" }
        },
        Group {
            visible: tavern.visualsLevel > 2
            Drum { at: "-4.4,6.2,2"; radius: 1.9; height: 2.4; sides: 8; color: Theme.wall }
            Drum { at: "-4.4,8.6,2"; radius: 2.4; top: 0; height: 3; sides: 8; color: tavern.roof }
            Ball { at: "-4.4,11.4,2"; size: "0.6,0.6,0.6"; sides: 7; color: Theme.money }
        }
    ]

    // The sign swings
    Solid {
        position: Qt.vector3d(-4.6, 3.2, 3.6)
        eulerRotation.x: Math.sin(turning.angle * Math.PI / 180) * 14
        parts: [
            Drum { at: "0,-1.7,0"; radius: 0.75; height: 1.4; sides: 10; color: Theme.money },
            Drum { at: "0,-0.4,0"; radius: 0.8; height: 0.35; sides: 10; color: Theme.cloth },
            Box { at: "0.95,-1.4,0"; size: "0.5,0.85,0.22"; color: Theme.money }
        ]
    }
    Turning { id: turning; speed: 90 * tavern.pace }
    Smoke { position: Qt.vector3d(2.4, 10.4, -2.6); rising: tavern.pace > 0 }
}
