import QtQuick
import QtQuick3D
import Fernhallow

/// A white house with a heart on its gable and a garden of herbs.
Building {
    id: medic

    size: Qt.vector3d(14, 9, 10)
    roof: Theme.glory
    parts: [
        House {
            at: "-1.4,0,-1.2"
            width: medic.visualsLevel > 1 ? 10.6 : 9; walls: medic.visualsLevel > 2 ? 5.8 : 4
            wallColor: Theme.cloth; roofColor: medic.roof
        },
        // A porch with the heart
        Group {
            at: "-1.2,0,2.6"
            Repeated {
                at: "-1.5,0,1.6"; count: 2; step: "3,0,0"
                Drum { radius: 0.22; height: 3.3; sides: 8; color: Theme.cloth }
            }
            Box { at: "0,3.2,0.8"; size: "4,0.35,2.4"; color: medic.roof }
            Group {
                at: "0,3.9,1.8"
                scale: 1.3
                Ball { at: "-0.42,0.5,0"; size: "1,1,0.5"; sides: 10; color: Theme.roofs[0] }
                Ball { at: "0.42,0.5,0"; size: "1,1,0.5"; sides: 10; color: Theme.roofs[0] }
                Box { at: "0,-0.1,0"; tilt: "0,0,45"; size: "0.92,0.92,0.42"; bevel: 0.1; color: Theme.roofs[0] }
            }
        },
        Repeated {
            at: "3.8,0,2.8"; count: medic.visualsLevel + 1; step: "0,0,1.3"
            Box { size: "4.6,0.3,0.9"; color: Theme.soil }
            Repeated {
                at: "-1.7,0.1,0"; count: 5; step: "0.85,0,0"
                Ball { size: "0.65,0.6,0.6"; sides: 7; color: Theme.leaves[0] }
                Ball { at: "0.1,0.45,0"; size: "0.26,0.26,0.26"; sides: 5; color: Theme.flowers[3] }
            }
        },
        Group {
            visible: medic.visualsLevel > 1
            Bench { at: "-5.6,0,3.4" }
            Lantern { at: "-4,0,4.4" }
        },
        Group {
            visible: medic.visualsLevel > 2
            House {
                at: "6,0,-1.8"; width: 4.4; depth: 5.4; walls: 3.6; windows: 1; chimney: false
                wallColor: Theme.cloth; roofColor: medic.roof
            }
        }
    ]

    Smoke { position: Qt.vector3d(1.6, medic.visualsLevel > 2 ? 9.6 : 7.8, -2.6); rising: medic.pace > 0 }
}
