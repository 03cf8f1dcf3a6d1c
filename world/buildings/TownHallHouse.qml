import QtQuick
import QtQuick3D
import Fernhallow

/// The town hall, with a clock in its tower and flags.
Building {
    id: hall

    size: Qt.vector3d(14, 15, 10)
    plot: VillageGreen {}
    parts: [
        Box { at: "0,0,0.4"; size: "14,0.6,9"; color: Theme.stone },
        Box { at: "0,0,5.2"; size: "5,0.3,1.4"; color: Theme.stone },
        Box { at: "0,0.5,-0.6"; size: "12,5.4,6.4"; color: Theme.wall },
        Box { at: "0,3,-0.6"; size: "12.3,0.35,6.7"; color: Theme.beam },
        Gable { at: "0,5.9,-0.6"; size: "12,3,6.4"; color: Theme.wall },
        Roof { at: "0,5.7,-0.6"; size: "13.2,3.2,7.4"; color: Theme.roofs[0] },
        Repeated {
            at: "-4.6,1,2.6"; count: 2; step: "2,0,0"
            Windowpane { boxColor: Theme.roofs[0] }
            Windowpane { at: "5.4,0,0"; boxColor: Theme.roofs[0] }
        },
        Repeated {
            at: "-4.6,3.7,2.6"; count: 2; step: "2,0,0"
            Box { size: "1.1,1.3,0.3"; color: Theme.lamplight }
            Box { at: "7.2,0,0"; size: "1.1,1.3,0.3"; color: Theme.lamplight }
        },
        // The tower stands before the front
        Group {
            at: "0,0.4,1.2"
            Box { size: "4,9,4"; color: Theme.cloth }
            Box { at: "0,8.8,0"; size: "4.6,0.5,4.6"; color: Theme.stone }
            Drum { at: "0,9.2,0"; turn: 45; radius: 3.2; top: 0.3; height: 4; sides: 4; color: Theme.roofs[0] }
            Ball { at: "0,13,0"; size: "0.8,0.8,0.8"; sides: 8; color: Theme.money }
            Drum { at: "0,6.7,1.95"; tilt: "90,0,0"; radius: 1.4; height: 0.2; sides: 16; color: Theme.beam }
            Drum { at: "0,6.7,2"; tilt: "90,0,0"; radius: 1.15; height: 0.2; sides: 16; color: Theme.cloth }
            Box { at: "0,6.65,2.2"; size: "0.16,0.95,0.08"; bevel: 0.01; color: Theme.darkWood }
            Box { at: "0.3,6.62,2.2"; size: "0.7,0.16,0.08"; bevel: 0.01; color: Theme.darkWood }
            Door { at: "0,0,2"; scale: 1.2 }
        },
        Repeated {
            at: "-6.4,0.4,4.2"; count: 2; step: "12.8,0,0"
            Drum { radius: 0.12; height: 6; sides: 6; color: Theme.beam }
            Ball { at: "0,5.9,0"; size: "0.4,0.4,0.4"; sides: 6; color: Theme.money }
        }
    ]

    Repeater3D {
        model: 2
        Solid {
            required property int index

            position: Qt.vector3d(index * 12.8 - 6.4, 4.8, 4.2)
            eulerRotation.y: -15 + Math.sin(turning.angle * Math.PI / 180 + index) * 22
            parts: [
                Box { at: "1.1,0,0"; size: "2,1.3,0.1"; bevel: 0.02; color: Theme.roofs[2] },
                Box { at: "1.1,0.45,0"; size: "2.02,0.4,0.12"; bevel: 0.02; color: Theme.money }
            ]
        }
    }
    Turning { id: turning; speed: hall.visible ? 100 : 0 }
}
