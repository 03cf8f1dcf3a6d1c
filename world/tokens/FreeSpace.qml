import QtQuick
import QtQuick3D
import Fernhallow

/// A cleared place between pegs and ropes. A flag goes up when there is enough material to build here.
Solid {
    id: space

    property bool flagged: false
    property bool animated: false
    property real hoist: flagged ? 1 : 0

    Behavior on hoist {
        enabled: space.animated
        NumberAnimation { duration: 600; easing.type: Easing.OutBack }
    }

    parts: [
        Slab {
            at: "0,0.1,0"; color: Theme.bank
            points: [-7, -4.6, 0, -5.4, 7, -4.6, 7.6, 0, 7, 4.6, 0, 5.4, -7, 4.6, -7.6, 0]
        },
        Slab {
            at: "0,0.14,0"; color: Theme.path
            points: [-6, -3.7, 0, -4.4, 6, -3.7, 6.5, 0, 6, 3.7, 0, 4.4, -6, 3.7, -6.5, 0]
        },
        Repeated {
            at: "-6.2,0,-3.9"; count: 2; step: "12.4,0,0"
            Drum { radius: 0.28; top: 0.2; height: 1.7; sides: 6; color: Theme.beam }
            Drum { at: "0,0,7.8"; radius: 0.28; top: 0.2; height: 1.7; sides: 6; color: Theme.beam }
            Box { at: "0,1.25,3.9"; size: "0.16,0.16,7.8"; bevel: 0.02; color: Theme.cloth }
        },
        Box { at: "0,1.25,-3.9"; size: "12.4,0.16,0.16"; bevel: 0.02; color: Theme.cloth },
        Box { at: "-4.2,1.25,3.9"; size: "4,0.16,0.16"; bevel: 0.02; color: Theme.cloth },
        Box { at: "4.2,1.25,3.9"; size: "4,0.16,0.16"; bevel: 0.02; color: Theme.cloth },
        // The marked place of the first house
        Repeated {
            at: "-1.7,0.15,-1.6"; count: 2; step: "3.4,0,0"
            Box { size: "0.5,0.3,3"; color: Theme.stone }
        },
        Box { at: "0,0.15,-3.1"; size: "3.9,0.3,0.5"; color: Theme.stone },
        PlankPile { at: "4,0.15,-1.4"; turn: 74; scale: 0.8; layers: 3 },
        Crate { at: "3.7,0.15,1.9"; turn: 20; content: Theme.stone },
        Rock { at: "-4.6,0.1,2.2"; scale: 0.7 },
        Drum { at: "-4.3,0,-1.6"; radius: 0.22; top: 0.16; height: 7.4; sides: 8; color: Theme.beam },
        Ball { at: "-4.3,7.2,-1.6"; size: "0.7,0.7,0.7"; sides: 8; color: Theme.money }
    ]

    Solid {
        id: flag

        position: Qt.vector3d(-4.3, 1.4 + 3.3 * space.hoist, -1.6)
        visible: space.hoist > 0.05
        scale: Qt.vector3d(space.hoist, space.hoist, 1)
        eulerRotation.y: -12 + Math.sin(wind.angle * Math.PI / 180) * 16
        parts: [
            Box { at: "1.9,0,0"; size: "3.6,2.3,0.14"; bevel: 0.03; color: Theme.yes },
            // A hammer
            Box { at: "1.7,0.4,0.08"; tilt: "0,0,-35"; size: "0.3,1.3,0.12"; bevel: 0.02; color: Theme.cloth },
            Box { at: "2.4,1.3,0.08"; tilt: "0,0,-35"; size: "1.1,0.5,0.14"; bevel: 0.04; color: Theme.cloth }
        ]
    }
    Turning { id: wind; speed: flag.visible ? 130 : 0 }
}
