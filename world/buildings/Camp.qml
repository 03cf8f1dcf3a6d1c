import QtQuick
import QtQuick3D
import Fernhallow

/// The camp of the first settlers: a fire with logs to sit on, and a tent.
Solid {
    id: camp

    parts: [
        Slab { at: "0,0.06,0"; points: [-5, -2.4, 0, -3.6, 5, -2.6, 5.6, 1, 2, 3.6, -4, 3]; color: Theme.bank },
        Group {
            at: "-3.2,0,-1.8"; turn: 24
            Drum { turn: 45; radius: 3; top: 0.1; height: 3.6; sides: 4; color: Theme.cloth }
            Drum { at: "0,2.7,0"; turn: 45; radius: 0.85; top: 0.1; height: 1; sides: 4; color: Theme.workers }
            Box { at: "0,0,1.62"; tilt: "-30,0,0"; size: "1.1,1.9,0.3"; taper: 0.5; color: Theme.darkWood }
        },
        Repeated {
            at: "2.4,0,0.4"; count: 9; turnStep: 40
            Ball { at: "0,-0.1,1.05"; size: "0.6,0.5,0.5"; sides: 6; color: Theme.stone }
        },
        Repeated {
            at: "2.4,0.15,0.4"; count: 4; turnStep: 90
            Drum { at: "0,0,0.7"; tilt: "-62,0,0"; radius: 0.17; height: 1.2; sides: 6; color: Theme.beam }
        },
        Drum { at: "0.8,0.4,2.9"; turn: -14; tilt: "0,0,-90"; radius: 0.42; height: 3; sides: 8; color: Theme.beam },
        Drum { at: "5.2,0.4,-0.9"; turn: 70; tilt: "0,0,-90"; radius: 0.42; height: 2.6; sides: 8; color: Theme.beam },
        LogPile { at: "1,0,-3.4"; turn: 8; rows: 2; length: 2.6 },
        Barrel { at: "-0.4,0,-3" }
    ]

    // The fire
    Solid {
        position: Qt.vector3d(2.4, 0.3, 0.4)
        castsShadows: false
        parts: [
            Drum { radius: 0.55; top: 0; height: 1.5; sides: 7; color: Theme.roofs[0] },
            Drum { at: "0.05,0,0.2"; radius: 0.36; top: 0; height: 1.1; sides: 7; color: Theme.money }
        ]

        SequentialAnimation on scale {
            loops: Animation.Infinite
            Vector3dAnimation { to: "0.9,1.25,0.9"; duration: 190 }
            Vector3dAnimation { to: "1.1,0.85,1.1"; duration: 230 }
            Vector3dAnimation { to: "1,1.1,1"; duration: 170 }
        }
    }
    Smoke { position: Qt.vector3d(2.4, 1.6, 0.4); scale: Qt.vector3d(0.7, 0.7, 0.7) }
    Person { look: 4; position: Qt.vector3d(1.2, 0.3, 2.7); eulerRotation.y: 150 }
    Person { look: 3; position: Qt.vector3d(4.9, 0.3, -0.6); eulerRotation.y: -70 }
}
