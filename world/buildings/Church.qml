import QtQuick
import QtQuick3D
import Fernhallow

/// A chapel with a bell tower whose monks grow wine.
Building {
    id: church

    readonly property real tower: visualsLevel > 2 ? 12.5 : visualsLevel > 1 ? 10 : 7.6

    size: Qt.vector3d(13, 15, 10)
    roof: Theme.roofs[4]
    parts: [
        Group {
            at: "1.6,0,-1"
            Box { size: "9.6,0.8,7"; color: Theme.stone }
            Box { size: "9,4.8,6.2"; color: Theme.cloth }
            Gable { at: "0,4.8,0"; size: "9,3.6,6.2"; color: Theme.cloth }
            Roof { at: "0,4.6,0"; size: "10,3.8,7"; rows: 5; color: church.roof }
            Repeated {
                at: "-1.6,1.5,3.1"; count: 3; step: "2.3,0,0"
                Box { size: "1.1,1.8,0.3"; color: Theme.stone }
                Drum { at: "0,1.8,-0.15"; tilt: "90,0,0"; radius: 0.55; height: 0.3; sides: 12; color: Theme.stone }
                Box { at: "0,0.2,0.05"; size: "0.7,1.5,0.3"; color: Theme.water }
            }
        },
        Group {
            at: "-4.2,0,-0.4"
            Box { size: "4.4,0.8,4.4"; color: Theme.stone }
            Box { size: Qt.vector3d(3.8, church.tower, 3.8); color: Theme.cloth }
            Door { at: "0,0.1,1.8" }
            Box { at: Qt.vector3d(0, church.tower - 0.3, 0); size: "4.3,0.4,4.3"; color: Theme.stone }
            Repeated {
                at: Qt.vector3d(-1.6, church.tower, 1.6); count: 2; step: "3.2,0,0"
                Box { size: "0.5,2.2,0.5"; color: Theme.cloth }
                Box { at: "0,0,-3.2"; size: "0.5,2.2,0.5"; color: Theme.cloth }
            }
            Drum {
                at: Qt.vector3d(0, church.tower + 2.1, 0); turn: 45; radius: 3.2; top: 0
                height: church.visualsLevel > 2 ? 5 : 3.6; sides: 4; color: church.roof
            }
            Ball {
                at: Qt.vector3d(0, church.tower + (church.visualsLevel > 2 ? 6.9 : 5.5), 0); size: "0.7,0.7,0.7"
                sides: 8; color: Theme.money
            }
        },
        Barrel { at: "3.2,0,3.6" }, Barrel { at: "4.4,0,3.5" },
        Group {
            visible: church.visualsLevel > 1
            Barrel { at: "3.8,1.2,3.5"; scale: 0.9 }
            Bush { at: "6.6,0,3.4" }
        },
        // A vineyard
        Repeated {
            visible: church.visualsLevel > 2
            at: "-0.4,0,5"; count: 5; step: "1.7,0,0"
            Drum { radius: 0.08; height: 1.5; sides: 5; color: Theme.beam }
            Ball { at: "0,0.5,0"; size: "1.1,1.1,0.8"; sides: 7; color: Theme.leaves[1] }
            Ball { at: "0.2,0.6,0.35"; size: "0.4,0.5,0.35"; sides: 6; color: Theme.clothes[1] }
        }
    ]

    Solid {
        position: Qt.vector3d(-4.2, church.tower + 2, -0.4)
        scale: church.visualsLevel > 2 ? Qt.vector3d(1.4, 1.2, 1.4) : Qt.vector3d(1, 1, 1)
        eulerRotation.z: Math.sin(turning.angle * Math.PI / 180) * 28
        parts: [
            Drum { at: "0,-1.6,0"; radius: 0.85; top: 0.4; height: 1.2; sides: 12; color: Theme.money },
            Ball { at: "0,-1.9,0"; size: "0.35,0.5,0.35"; sides: 6; color: Theme.darkWood }
        ]
    }
    Turning { id: turning; speed: 170 * church.pace }
}
