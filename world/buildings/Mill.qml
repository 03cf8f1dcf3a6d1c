import QtQuick
import QtQuick3D
import Fernhallow

/// A windmill, which grows taller and gets a gallery and a store.
Building {
    id: mill

    readonly property real extra: visualsLevel > 2 ? 2.5 : 0

    size: Qt.vector3d(11, 12.5, 9)
    roof: Theme.roofs[2]
    parts: [
        Drum { radius: 4.1; top: 3.9; height: 1.6; sides: 16; color: Theme.stone },
        Drum { at: "0,1.5,0"; radius: 3.4; top: 2.4; height: 7.5 + mill.extra; sides: 16; color: Theme.wall },
        Group {
            at: Qt.vector3d(0, 8.8 + mill.extra, 0)
            Drum { radius: 2.9; height: 0.5; sides: 16; color: Theme.beam }
            Drum { at: "0,0.5,0"; radius: 2.9; top: 0.3; height: 3; sides: 16; color: mill.roof }
            Ball { at: "0,3.3,0"; size: "0.8,0.8,0.8"; sides: 8; color: Theme.money }
            Drum { at: "0,-0.4,1.5"; tilt: "90,0,0"; radius: 0.35; height: 2.8; sides: 8; color: Theme.beam }
        },
        Door { at: "0,0,3.8" },
        Box { at: "0,5.4,2.75"; size: "1.1,1.4,0.5"; color: Theme.beam },
        Box { at: "0,5.6,2.8"; size: "0.7,1,0.55"; color: Theme.lamplight },
        Sack { at: "3.4,0,3.6" },
        Sack { at: "4.4,0,3"; scale: 0.85 },
        Group {
            visible: mill.visualsLevel > 1
            House { at: "5.6,0,-0.5"; width: 5; depth: 5; walls: 3; windows: 1; chimney: false; roofColor: mill.roof }
            Cart { at: "-4.8,0,3.6"; turn: 30; load: Theme.cloth }
        },
        Group {
            visible: mill.visualsLevel > 2
            at: "0,4.2,0"
            Drum { radius: 4.3; height: 0.35; sides: 16; color: Theme.plank }
            Repeated {
                count: 12; turnStep: 30
                Box { at: "0,0.3,4.1"; size: "0.2,1,0.2"; bevel: 0.02; color: Theme.beam }
                Box { at: "0,1.1,4.1"; size: "2.2,0.18,0.18"; bevel: 0.02; color: Theme.beam }
            }
        }
    ]

    Solid {
        position: Qt.vector3d(0, 8.4 + mill.extra, 4.2)
        eulerRotation.z: -turning.angle
        parts: [
            Ball { at: "0,-0.6,0"; size: "1.2,1.2,1"; sides: 8; color: Theme.beam },
            MillSail { sheet: mill.visualsLevel > 2 ? Theme.roofs[0] : Theme.wall },
            MillSail { tilt: "0,0,90" },
            MillSail { tilt: "0,0,180"; sheet: mill.visualsLevel > 2 ? Theme.roofs[0] : Theme.wall },
            MillSail { tilt: "0,0,270" }
        ]
    }
    Turning { id: turning; angle: 25; speed: 40 * mill.pace }
}
