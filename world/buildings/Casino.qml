import QtQuick
import QtQuick3D
import Fernhallow

/// A round pavilion with a striped roof and a wheel of fortune.
Building {
    id: casino

    readonly property real storey: visualsLevel > 2 ? 2.6 : 0

    size: Qt.vector3d(13, 11, 10)
    roof: Theme.roofs[0]
    parts: [
        Drum { at: "0,0,-1"; radius: 5; height: 0.7; sides: 16; color: Theme.stone },
        Drum { at: "0,0.6,-1"; radius: 4.4; height: 3.8 + casino.storey; sides: 16; color: Theme.roofs[4] },
        Repeated {
            at: "0,0.6,-1"; count: 8; turnStep: 45
            Drum { at: "0,0,4.5"; radius: 0.28; height: 3.8 + casino.storey; sides: 7; color: Theme.money }
        },
        Group {
            at: Qt.vector3d(0, 4.3 + casino.storey, -1)
            Drum { radius: 5; height: 0.5; sides: 16; color: Theme.money }
            Drum { at: "0,0.5,0"; radius: 5; top: 3.2; height: 1.3; sides: 16; color: Theme.cloth }
            Drum { at: "0,1.8,0"; radius: 3.2; top: 1.5; height: 1.5; sides: 16; color: casino.roof }
            Drum { at: "0,3.3,0"; radius: 1.5; top: 0; height: 1.9; sides: 16; color: Theme.cloth }
            Ball { at: "0,5,0"; size: "0.9,0.9,0.9"; sides: 8; color: Theme.money }
        },
        Door { at: "0,0.5,3.2"; scale: 1.15 },
        Group {
            visible: casino.visualsLevel > 1
            // A pair of dice
            Box { at: "-5.2,0,3.4"; turn: 20; size: "1.5,1.5,1.5"; bevel: 0.2; color: Theme.cloth }
            Ball { at: "-5.2,1.35,3.4"; size: "0.45,0.3,0.45"; sides: 7; color: Theme.roofs[0] }
            Box { at: "-3.8,0,4.6"; turn: -30; size: "1.2,1.2,1.2"; bevel: 0.2; color: Theme.roofs[0] }
            Ball { at: "-3.8,1.05,4.6"; size: "0.4,0.3,0.4"; sides: 7; color: Theme.cloth }
            Lantern { at: "2.2,0,5" }
        },
        Drum { at: "5,0,3.2"; radius: 0.2; height: 3; sides: 7; color: Theme.beam }
    ]

    Solid {
        position: Qt.vector3d(5, 3, 3.5)
        eulerRotation.z: -turning.angle
        parts: [
            Drum { at: "0,0,-0.1"; tilt: "90,0,0"; radius: 1.9; height: 0.25; sides: 16; color: Theme.money },
            Group {
                at: "0,0,0.14"
                Box { size: "0.5,1.5,0.1"; bevel: 0.02; color: Theme.roofs[0] }
                Box { tilt: "0,0,90"; size: "0.5,1.5,0.1"; bevel: 0.02; color: Theme.roofs[2] }
                Box { tilt: "0,0,180"; size: "0.5,1.5,0.1"; bevel: 0.02; color: Theme.roofs[0] }
                Box { tilt: "0,0,270"; size: "0.5,1.5,0.1"; bevel: 0.02; color: Theme.roofs[2] }
            },
            Ball { at: "0,-0.3,0.15"; size: "0.6,0.6,0.4"; sides: 8; color: Theme.cloth }
        ]
    }
    Turning { id: turning; speed: 70 * casino.pace }
}
