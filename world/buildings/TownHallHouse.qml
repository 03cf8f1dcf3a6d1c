import QtQuick
import QtQuick3D
import Fernhallow

/// The town hall. It begins as a house with a bell on its roof, gets a storey and a tower with a clock, and at last
/// turrets and a gallery. Roof and flags have the town's colour.
Building {
    id: hall

    readonly property real storey: visualsLevel > 1 ? 2.6 : 0
    readonly property real tower: visualsLevel > 2 ? 11.2 : 9

    component Clock: Group {
        Drum { tilt: "90,0,0"; radius: 1.4; height: 0.2; sides: 16; color: Theme.beam }
        Drum { at: "0,0,0.05"; tilt: "90,0,0"; radius: 1.15; height: 0.2; sides: 16; color: Theme.cloth }
        Box { at: "0,-0.05,0.25"; size: "0.16,0.95,0.08"; bevel: 0.01; color: Theme.darkWood }
        Box { at: "0.3,-0.08,0.25"; size: "0.7,0.16,0.08"; bevel: 0.01; color: Theme.darkWood }
    }

    size: Qt.vector3d(14, 9 + 2 * storey, 10)
    plot: VillageGreen {}
    parts: [
        Box { at: "0,0,0.4"; size: "14,0.6,9"; color: Theme.stone },
        Box { at: "0,0,5.2"; size: "5,0.3,1.4"; color: Theme.stone },
        Box { at: "0,0.5,-0.6"; size: Qt.vector3d(12, 2.8 + hall.storey, 6.4); color: Theme.wall },
        Gable { at: Qt.vector3d(0, 3.3 + hall.storey, -0.6); size: "12,3,6.4"; color: Theme.wall },
        Roof { at: Qt.vector3d(0, 3.1 + hall.storey, -0.6); size: "13.2,3.2,7.4"; color: hall.roof },
        Repeated {
            at: "-4.6,1,2.6"; count: 2; step: "2,0,0"
            Windowpane { boxColor: hall.roof }
            Windowpane { at: "7.2,0,0"; boxColor: hall.roof }
        },
        // The first hall: a porch under a gable, and a bell on the ridge
        Group {
            visible: hall.visualsLevel < 2
            at: "0,0.4,1.6"
            Box { size: "4.4,4.2,3.4"; color: Theme.cloth }
            Gable { at: "0,4.2,0"; turn: 90; size: "3.4,2.2,4.4"; color: Theme.cloth }
            Roof { at: "0,4,0"; turn: 90; size: "4.2,2.3,5.2"; rows: 3; color: hall.roof }
            Clock { at: "0,4.3,1.7"; scale: 0.72 }
            Door { at: "0,0,1.7"; scale: 1.1 }
            Repeated {
                at: "-0.9,5.4,-3"; count: 2; step: "1.8,0,0"
                Box { size: "0.3,3.4,0.3"; bevel: 0.02; color: Theme.cloth }
                Box { at: "0,0,1.6"; size: "0.3,3.4,0.3"; bevel: 0.02; color: Theme.cloth }
            }
            Drum { at: "0,7.2,-2.2"; radius: 0.75; top: 0.35; height: 1; sides: 9; color: Theme.money }
            Drum { at: "0,8.7,-2.2"; turn: 45; radius: 1.9; top: 0.1; height: 1.8; sides: 4; color: hall.roof }
        },
        // The tower stands before the front
        Group {
            visible: hall.visualsLevel > 1
            at: "0,0.4,1.2"
            Box { at: "0,2.6,-1.8"; size: "12.3,0.35,6.7"; color: Theme.beam }
            Repeated {
                at: "-4.6,3.3,1.4"; count: 2; step: "2,0,0"
                Box { size: "1.1,1.3,0.3"; color: Theme.lamplight }
                Box { at: "7.2,0,0"; size: "1.1,1.3,0.3"; color: Theme.lamplight }
            }
            Box { size: Qt.vector3d(4, hall.tower, 4); color: Theme.cloth }
            Box { at: Qt.vector3d(0, hall.tower - 0.2, 0); size: "4.6,0.5,4.6"; color: Theme.stone }
            Drum { at: Qt.vector3d(0, hall.tower + 0.2, 0); turn: 45; radius: 3.2; top: 0.3; height: 4; sides: 4; color: hall.roof }
            Ball { at: Qt.vector3d(0, hall.tower + 4, 0); size: "0.8,0.8,0.8"; sides: 8; color: Theme.money }
            Clock { at: Qt.vector3d(0, hall.tower - 2.3, 1.95) }
            Door { at: "0,0,2"; scale: 1.2 }
        },
        // Turrets at the corners, and a gallery below the clock
        Group {
            visible: hall.visualsLevel > 2
            Repeated {
                at: "-6.2,0,1.6"; count: 2; step: "12.4,0,0"
                Drum { radius: 1.5; height: 7.4; sides: 12; color: Theme.wall }
                Drum { radius: 1.7; height: 0.8; sides: 12; color: Theme.stone }
                Drum { at: "0,7.2,0"; radius: 1.75; height: 0.4; sides: 12; color: Theme.beam }
                Drum { at: "0,7.6,0"; radius: 1.9; top: 0; height: 3.2; sides: 12; color: hall.roof }
                Ball { at: "0,10.5,0"; size: "0.6,0.6,0.6"; sides: 8; color: Theme.money }
                Box { at: "0,4.6,1.35"; size: "0.8,1.3,0.4"; color: Theme.lamplight }
            }
            Box { at: "0,6.3,1.6"; size: "5.2,0.35,5.2"; color: Theme.stone }
            Repeated {
                at: "-2.4,6.6,4"; count: 7; step: "0.8,0,0"
                Box { size: "0.18,0.8,0.18"; bevel: 0.02; color: Theme.money }
            }
            Box { at: "0,7.4,4"; size: "5.1,0.16,0.24"; bevel: 0.02; color: Theme.money }
        },
        Repeated {
            at: "-6.6,0.4,4.4"; count: 2; step: "13.2,0,0"
            Drum { radius: 0.12; height: 6; sides: 6; color: Theme.beam }
            Ball { at: "0,5.9,0"; size: "0.4,0.4,0.4"; sides: 6; color: Theme.money }
        }
    ]

    Repeater3D {
        model: 2
        Solid {
            required property int index

            position: Qt.vector3d(index * 13.2 - 6.6, 4.8, 4.4)
            eulerRotation.y: -15 + Math.sin(turning.angle * Math.PI / 180 + index) * 22
            parts: [
                Box { at: "1.1,0,0"; size: "2,1.3,0.1"; bevel: 0.02; color: hall.roof },
                Box { at: "1.1,0.45,0"; size: "2.02,0.4,0.12"; bevel: 0.02; color: Theme.money }
            ]
        }
    }
    Turning { id: turning; speed: hall.visible ? 100 : 0 }
}
