import QtQuick
import QtQuick3D
import Fernhallow

/// A mill whose sails turn while it `works`.
Solid {
    id: mill

    property color capColor: Theme.roofs[2]
    property bool works: true

    parts: [
        Drum { radius: 4.1; top: 3.9; height: 1.6; sides: 16; color: Theme.stone },
        Drum { at: "0,1.5,0"; radius: 3.3; top: 2.4; height: 7.5; sides: 16; color: Theme.wall },
        Drum { at: "0,8.8,0"; radius: 2.9; top: 2.9; height: 0.5; sides: 16; color: Theme.beam },
        Drum { at: "0,9.3,0"; radius: 2.9; top: 0.3; height: 3; sides: 16; color: mill.capColor },
        Ball { at: "0,12.1,0"; size: "0.8,0.8,0.8"; sides: 8; color: Theme.money },
        Box { at: "0,0,3.9"; size: "2.2,3.2,0.8"; color: Theme.beam },
        Box { at: "0,0,4.1"; size: "1.5,2.7,0.8"; color: Qt.darker(Theme.beam, 1.5) },
        Box { at: "0,5.6,2.75"; size: "1.1,1.4,0.5"; color: Theme.beam },
        Box { at: "0,5.8,2.8"; size: "0.7,1,0.55"; color: "#fff0a0" },
        Drum { at: "0,8.4,1.5"; tilt: "90,0,0"; radius: 0.35; height: 2.8; sides: 8; color: Theme.beam }
    ]

    Solid {
        position: Qt.vector3d(0, 8.4, 4.2)
        eulerRotation.z: 35
        parts: [
            Ball { at: "0,-0.6,0"; size: "1.2,1.2,1"; sides: 8; color: Theme.beam },
            Sail {}, Sail { tilt: "0,0,90" }, Sail { tilt: "0,0,180" }, Sail { tilt: "0,0,270" }
        ]

        NumberAnimation on eulerRotation.z {
            running: mill.works
            from: 35
            to: -325
            duration: 9000
            loops: Animation.Infinite
        }
    }
}
