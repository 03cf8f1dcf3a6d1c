import QtQuick
import QtQuick3D
import Fernhallow

/// A tunnel into a rock, out of which a cart brings ore.
Building {
    id: mine

    size: Qt.vector3d(13, 9, 10)
    parts: [
        Ball { at: "-0.6,-4,-2.6"; turn: 20; size: "13,13,8"; sides: 9; color: Theme.stone },
        Ball { at: "-4.6,-3,-1.4"; turn: 50; size: "7,8,6"; sides: 7; color: Qt.darker(Theme.stone, 1.08) },
        Ball { at: "3.8,-3,-1.8"; turn: 10; size: "7,9,6"; sides: 7; color: Qt.lighter(Theme.stone, 1.06) },
        Ball { at: "-0.4,6.6,-2.8"; size: "4.6,2.6,3.4"; sides: 8; color: Theme.leaves[1] },
        // The entrance
        Box { at: "0,0,0.9"; size: "3.6,3.9,1.6"; color: Theme.darkWood },
        Repeated {
            at: "-1.8,0,1.8"; count: 2; step: "3.6,0,0"
            Box { size: "0.6,4.1,0.6"; color: Theme.beam }
        },
        Box { at: "0,3.9,1.8"; size: "5,0.6,0.8"; color: Theme.beam },
        Lantern { at: "2.9,0,3.2"; scale: 0.8 },
        // Rails
        Repeated {
            at: "0,0.05,2"; count: 6; step: "0,0,0.8"
            Box { size: "2,0.14,0.35"; bevel: 0.03; color: Theme.beam }
        },
        Repeated {
            at: "-0.65,0.16,4"; count: 2; step: "1.3,0,0"
            Box { size: "0.14,0.14,5"; bevel: 0.02; color: Theme.iron }
        },
        Group {
            visible: mine.visualsLevel > 1
            at: "4.8,0,3"
            Ball { at: "0,-0.4,0"; size: "2.6,2,2.2"; sides: 7; color: Theme.iron }
            Ball { at: "0.5,0.9,0.3"; size: "0.6,0.6,0.6"; sides: 5; color: Theme.money }
            Ball { at: "-0.6,0.6,0.7"; size: "0.5,0.5,0.5"; sides: 5; color: Theme.money }
        },
        // A winding tower with a lift full of gold
        Group {
            visible: mine.visualsLevel > 2
            at: "-4.9,0,3.2"
            Box { size: "4,0.4,3.4"; color: Theme.stone }
            Repeated {
                at: "-1.4,0.3,1.2"; count: 2; step: "2.8,0,0"
                Box { tilt: "-6,0,0"; size: "0.4,7.2,0.4"; color: Theme.beam }
                Box { at: "0,0,-2.4"; tilt: "6,0,0"; size: "0.4,7.2,0.4"; color: Theme.beam }
            }
            Box { at: "0,7.2,0"; size: "4,0.5,1.8"; color: Theme.plank }
            Drum { at: "0,9,-0.25"; tilt: "90,0,0"; radius: 1.7; height: 0.5; sides: 14; color: Theme.roofs[0] }
            Drum { at: "0,9,-0.35"; tilt: "90,0,0"; radius: 0.5; height: 0.7; sides: 8; color: Theme.money }
            Box { at: "0,4.2,0"; size: "0.14,3.2,0.14"; bevel: 0.02; color: Theme.darkWood }
            Box { at: "0,2.8,0"; size: "1.9,1.4,1.5"; taper: 1.15; color: Theme.iron }
            Ball { at: "0,3.7,0"; size: "1.7,1,1.3"; sides: 7; color: Theme.money }
        }
    ]

    Solid {
        castsShadows: false
        position: Qt.vector3d(0, 0.25, 3.2 + Math.sin(turning.angle * Math.PI / 180) * 2)
        parts: [
            Box { at: "0,0.35,0"; size: "1.6,1,1.9"; taper: 1.2; color: Theme.iron },
            Ball { at: "0,0.9,0"; size: "1.4,0.9,1.6"; sides: 7; color: Theme.stone },
            Repeated {
                at: "-0.75,0.3,-0.6"; count: 2; step: "1.4,0,0"
                Drum { tilt: "0,0,-90"; radius: 0.3; height: 0.12; sides: 9; color: Theme.darkWood }
                Drum { at: "0,0,1.2"; tilt: "0,0,-90"; radius: 0.3; height: 0.12; sides: 9; color: Theme.darkWood }
            }
        ]

        Shade { height: 1; girth: 1.3 }
    }
    Turning { id: turning; speed: 45 * mine.pace }
}
