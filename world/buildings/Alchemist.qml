import QtQuick
import QtQuick3D
import Fernhallow

/// A crooked tower with a bubbling cauldron.
Building {
    id: alchemist

    readonly property real storey: visualsLevel > 1 ? 3 : 0

    size: Qt.vector3d(11, 13, 9)
    roof: Theme.clothes[1]
    parts: [
        Drum { at: "-1.4,0,-1"; radius: 3.4; top: 3.2; height: 1; sides: 12; color: Theme.stone },
        Drum { at: "-1.4,0.9,-1"; radius: 2.8; top: 2.3; height: 5 + alchemist.storey; sides: 12; color: Theme.wall },
        Group {
            at: Qt.vector3d(-1.4, 5.8 + alchemist.storey, -1)
            Drum { radius: 2.3; top: 3; height: 0.8; sides: 12; color: Theme.beam }
            Drum { at: "0,0.8,0"; radius: 3; height: 2; sides: 12; color: Theme.wall }
            Drum { at: "0,2.8,0"; radius: 3.6; top: 1; height: 2.6; sides: 12; color: alchemist.roof }
            Drum { at: "0,5.2,0"; tilt: "0,0,-14"; radius: 1.05; top: 0; height: 3.2; sides: 12; color: alchemist.roof }
            Box { at: "0,1.1,2.8"; size: "1.2,1.3,0.5"; color: Theme.beam }
            Box { at: "0,1.3,2.85"; size: "0.8,0.9,0.5"; color: Theme.crops[1] }
        },
        Door { at: "-1.4,0.3,1.7" },
        // The cauldron over its fire
        Group {
            at: "3.6,0,2"
            Repeated {
                count: 5; turnStep: 72
                Drum { at: "0,0.1,0.4"; tilt: "70,0,0"; radius: 0.16; height: 0.9; sides: 5; color: Theme.beam }
            }
            Ball { at: "0,0.5,0"; size: "2.4,2,2.4"; color: Theme.iron }
            Drum { at: "0,2,0"; radius: 0.95; top: 1.15; height: 0.35; sides: 12; color: Theme.iron }
        },
        Group {
            visible: alchemist.visualsLevel > 1
            Box { at: "3.4,0,-2.2"; size: "3,1,1.2"; color: Theme.plank }
            Repeated {
                at: "2.4,1,-2.2"; count: 3; step: "1,0,0"
                Ball { size: "0.6,0.6,0.6"; sides: 8; color: Theme.diamonds }
                Drum { at: "0,0.5,0"; radius: 0.12; height: 0.4; sides: 6; color: Theme.cloth }
            }
        },
        Group {
            visible: alchemist.visualsLevel > 2
            at: "2.6,0,-2.6"
            Drum { at: "0,0.9,0"; radius: 1.7; height: 7; sides: 10; color: Theme.wall }
            Drum { radius: 2; height: 1; sides: 10; color: Theme.stone }
            Drum { at: "0,7.8,0"; radius: 2.3; top: 0; height: 3.6; sides: 10; color: alchemist.roof }
            Ball { at: "0,11.1,0"; size: "0.7,0.7,0.7"; sides: 8; color: Theme.money }
        }
    ]

    Glow {
        visible: alchemist.visible
        dim: Theme.crops[1]; bright: Theme.diamonds; duration: 1600
        parts: Drum { at: "3.6,2.32,2"; radius: 0.95; height: 0.06; sides: 12 }
    }
    Smoke {
        position: Qt.vector3d(3.6, 2.2, 2); rising: alchemist.pace > 0; color: Theme.crops[1]
        scale: Qt.vector3d(0.7, 0.7, 0.7)
    }
}
