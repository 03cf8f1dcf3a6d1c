import QtQuick
import QtQuick3D
import Fernhallow

/// A great well with a pulley; later a pump house and a tank.
Building {
    id: well

    size: Qt.vector3d(11, 9, 9)
    roof: Theme.roofs[2]
    parts: [
        Drum { radius: 4.2; height: 0.3; sides: 18; color: Theme.stone },
        Drum { at: "0,0.2,0"; radius: 2.6; top: 2.5; height: 1.7; sides: 16; color: Theme.stone },
        Drum { at: "0,1.88,0"; radius: 2; height: 0.06; sides: 16; color: Theme.water },
        Repeated {
            at: "-2.4,0.2,0"; count: 2; step: "4.8,0,0"
            Box { size: "0.45,5,0.45"; color: Theme.beam }
        },
        Roof { at: "0,4.8,0"; size: "6.6,2.2,4.8"; rows: 3; color: well.roof },
        Barrel { at: "3.6,0.2,2.4" },
        Drum { at: "-2.8,0.3,3"; radius: 0.45; top: 0.6; height: 0.8; sides: 9; color: Theme.plank },
        Drum { at: "-2.8,1.02,3"; radius: 0.5; height: 0.06; sides: 9; color: Theme.water },
        Group {
            visible: well.visualsLevel > 1
            House {
                at: "6,0,-1.6"; width: 4.6; depth: 4.6; walls: 3; windows: 1; chimney: false
                roofColor: well.roof
            }
            Barrel { at: "4.8,0,2.4" }
        },
        Group {
            visible: well.visualsLevel > 2
            at: "-5.6,0,-1.6"
            Repeated {
                at: "-1.1,0,-1.1"; count: 2; step: "2.2,0,0"
                Box { size: "0.35,4,0.35"; color: Theme.beam }
                Box { at: "0,0,2.2"; size: "0.35,4,0.35"; color: Theme.beam }
            }
            Drum { at: "0,3.8,0"; radius: 2; height: 2.8; sides: 14; color: Theme.plank }
            Drum { at: "0,4.6,0"; radius: 2.06; height: 0.25; sides: 14; color: Theme.iron }
            Drum { at: "0,6.6,0"; radius: 2.3; top: 0; height: 1.4; sides: 14; color: well.roof }
        }
    ]

    Solid {
        position: Qt.vector3d(0, 3.9, 0)
        eulerRotation.x: turning.angle
        parts: [
            Drum { at: "-2.4,0,0"; tilt: "0,0,-90"; radius: 0.3; height: 4.8; sides: 8; color: Theme.beam },
            Box { at: "2.9,-0.1,0.4"; size: "0.2,0.2,1"; bevel: 0.03; color: Theme.iron }
        ]
    }
    Solid {
        y: 2.6 + Math.sin(turning.angle * Math.PI / 180) * 0.7
        parts: [
            Drum { radius: 0.4; top: 0.55; height: 0.7; sides: 9; color: Theme.plank },
            Box { at: "0,0.6,0"; size: "0.07,1,0.07"; bevel: 0.01; color: Theme.cloth }
        ]
    }
    Turning { id: turning; speed: 80 * well.pace }
}
