import QtQuick
import QtQuick3D
import Fernhallow

/// A hut on stilts with a landing stage, nets and a boat.
Building {
    id: fisher

    component Water: Slab {
        property real girth: 1

        points: [-7, -2, -2, -3, 4, -2.6, 8, 0, 6, 4, 0, 5, -6, 4].map((value) => value * girth)
    }

    size: Qt.vector3d(14, 8, 11)
    roof: Theme.path
    parts: [
        Water { at: "0,0.053,2"; girth: 1.22; color: Theme.bank },
        Water { at: "0,0.055,2"; girth: 1.08; color: Qt.lighter(Theme.water, 1.18) },
        Water { at: "0,0.06,2"; color: Theme.water },
        Repeated {
            at: "-4.6,-0.4,-4"; count: 3; step: "3,0,0"
            Drum { radius: 0.25; height: 1.8; sides: 7; color: Theme.beam }
            Drum { at: "0,0,5.4"; radius: 0.25; height: 1.8; sides: 7; color: Theme.beam }
        },
        Box { at: "-1.6,1.1,-1.4"; size: "8,0.35,7"; color: Theme.plank },
        Group {
            at: "-2,1.4,-2"
            Box { size: "6,3.2,4.6"; color: Theme.roofs[2] }
            Gable { at: "0,3.2,0"; size: "6,2.6,4.6"; color: Theme.roofs[2] }
            Roof { at: "0,3,0"; size: "7,2.8,5.6"; rows: 4; color: fisher.roof }
            Door { at: "-1.3,0,2.2" }
            Windowpane { at: "1.3,1,2.2"; boxColor: Theme.cloth }
        },
        Pier { at: "2,0.3,-1"; length: fisher.visualsLevel > 1 ? 7 : 5; turn: -8 },
        // A net hung up to dry, with a catch
        Repeated {
            at: "-5.6,0,4.4"; count: 2; step: "3,0,0"
            Box { size: "0.16,2.6,0.16"; bevel: 0.02; color: Theme.beam }
        },
        Repeated {
            at: "-5.3,0.9,4.4"; count: 5; step: "0.6,0,0"
            Box { size: "0.06,1.5,0.06"; bevel: 0.01; color: Theme.cloth }
        },
        Repeated {
            at: "-4.1,1,4.4"; count: 3; step: "0,0.6,0"
            Box { size: "3,0.06,0.06"; bevel: 0.01; color: Theme.cloth }
        },
        Crate { at: "4.6,0.9,-2"; content: Theme.water },
        Group {
            visible: fisher.visualsLevel > 1
            Crate { at: "3.2,0.9,-2.4"; content: Theme.roofs[4] }
            Barrel { at: "-6.4,0,-1" }
        },
        Group {
            visible: fisher.visualsLevel > 2
            // A small lighthouse
            Drum { at: "-7,0,-3.4"; radius: 1.5; top: 1.1; height: 3; sides: 12; color: Theme.roofs[0] }
            Drum { at: "-7,3,-3.4"; radius: 1.12; top: 0.95; height: 2.4; sides: 12; color: Theme.cloth }
            Drum { at: "-7,5.4,-3.4"; radius: 0.95; top: 0.8; height: 2; sides: 12; color: Theme.roofs[0] }
            Drum { at: "-7,7.4,-3.4"; radius: 0.6; height: 1; sides: 10; color: Theme.lamplight }
            Drum { at: "-7,8.4,-3.4"; radius: 1; top: 0; height: 1; sides: 10; color: Theme.roofs[0] }
        }
    ]

    Solid {
        readonly property real wave: Math.sin(turning.angle * Math.PI / 180)

        position: Qt.vector3d(3.4, 0.05 + wave * 0.08, 3.6)
        eulerRotation: Qt.vector3d(wave * 5, 12, 0)
        parts: Boat {}
    }
    Turning { id: turning; speed: 110 * fisher.pace }
}
