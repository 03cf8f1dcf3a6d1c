import QtQuick
import QtQuick3D
import Fernhallow

/// A little temple of money, with a coin that spins above its gable.
Building {
    id: bank

    readonly property int columns: visualsLevel > 1 ? 6 : 4
    readonly property real width: columns * 2 + 1.6

    size: Qt.vector3d(14, 10, 9)
    roof: Theme.roofs[1]
    parts: [
        Box { at: "0,0,0.6"; size: Qt.vector3d(bank.width + 2, 0.5, 9.2); color: Theme.stone },
        Box { at: "0,0.4,0.3"; size: Qt.vector3d(bank.width + 1, 0.5, 8); color: Theme.stone },
        Box { at: "0,0.8,-0.8"; size: Qt.vector3d(bank.width - 0.6, 4.6, 5.4); color: Theme.cloth },
        Repeated {
            at: Qt.vector3d(1 - bank.columns, 0.8, 3.4); count: bank.columns; step: "2,0,0"
            Drum { radius: 0.48; top: 0.4; height: 4.6; sides: 10; color: Theme.cloth }
            Box { at: "0,4.3,0"; size: "1.1,0.35,1.1"; color: Theme.cloth }
            Box { size: "1.1,0.3,1.1"; color: Theme.cloth }
        },
        Box { at: "0,5.4,0.2"; size: Qt.vector3d(bank.width, 0.6, 8); color: Theme.cloth },
        Group {
            at: "0,6,0.2"; turn: 90
            Gable { size: Qt.vector3d(8, 2.6, bank.width); color: Theme.cloth }
            Roof { at: "0,0.1,0"; size: Qt.vector3d(8.3, 2.8, bank.width + 0.5); rows: 5; color: bank.roof }
        },
        Box { at: "0,0.8,1.9"; size: "2,3.2,0.3"; color: Theme.money },
        Group {
            visible: bank.visualsLevel > 2
            Repeated {
                at: Qt.vector3d(-bank.width / 2 - 0.2, 0.4, 4.6); count: 2; step: Qt.vector3d(bank.width + 0.4, 0, 0)
                Box { size: "1.2,1,1.2"; color: Theme.stone }
                Ball { at: "0,0.9,0"; size: "1.3,1.3,1.3"; sides: 9; color: Theme.money }
            }
            Ball { at: "0,6.6,-1.4"; size: "5,4.6,5"; color: Theme.money }
        },
        Drum { at: "0,8.4,3.6"; radius: 0.14; height: 1; sides: 6; color: Theme.darkWood }
    ]

    Solid {
        position: Qt.vector3d(0, 10.4, 3.6)
        eulerRotation.y: turning.angle
        parts: [
            Drum { at: "0,0,-0.18"; tilt: "90,0,0"; radius: 1.3; height: 0.36; sides: 16; color: Theme.money },
            Drum { at: "0,0,-0.22"; tilt: "90,0,0"; radius: 0.9; height: 0.44; sides: 16; color: Theme.lamplight }
        ]
    }
    Turning { id: turning; speed: 90 * bank.pace }
}
