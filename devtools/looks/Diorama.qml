import QtQuick
import QtQuick3D
import Fernhallow

/// A small piece of the world that floats by itself: a mill, a cottage, a pond and somebody at home. The title shows a
/// picture of it, which is there at once and leaves the device to the town that is loading. After a change:
///
///     ./play --look devtools/looks/Diorama.qml content/pictures/title.png
World {
    width: 1100
    height: 700
    sky: "transparent"
    multisampled: true
    distance: 42
    slant: 27
    target: Qt.vector3d(0.5, 2.4, 0)

    Solid {
        parts: [
            Slab {
                at: "0,-4.4,0"
                points: [-15, -6, -6, -11, 6, -11, 15, -5, 16, 4, 8, 10, -4, 11, -14, 7]
                height: 3.6; taper: 1.16; color: Theme.soil
            },
            Slab {
                at: "0,-7.6,0"
                points: [-12, -4, -4, -8, 5, -8, 12, -3, 12, 3, 5, 7.4, -5, 8, -11, 5]
                height: 3.4; taper: 1.5; color: Qt.darker(Theme.soil, 1.15)
            },
            Slab {
                at: "0,-1.2,0"
                points: [-15.4, -6, -6, -11.4, 6, -11.4, 15.4, -5, 16.4, 4, 8, 10.4, -4, 11.4, -14.4, 7]
                height: 1.2; taper: 1.03; color: Theme.ground
            },
            Slab { at: "0,0.02,0"; points: [-9, -4, -2, -6, 3, -2, -1, 2, -8, 2]; color: Theme.patches[1] },
            Footpath { points: [-6.5, -1, -3, 3, 3, 4, 7, 1.5]; width: 1.8 },
            Slab { at: "0,0.05,0"; points: [7, 5, 11, 3.6, 13.6, 5.4, 11, 8, 7.6, 7.6]; color: Theme.bank },
            Slab { at: "0,0.08,0"; points: [7.8, 5.4, 11, 4.3, 12.8, 5.6, 10.8, 7.3, 8.2, 7]; color: Theme.water }
        ]
    }
    Solid {
        parts: [
            House { at: "-6.5,0,-3.6"; turn: 14; scale: 0.85 },
            Pine { at: "-12.6,0,-3" }, Pine { at: "-10.6,0,-7"; scale: 1.2 },
            Pine { at: "-1,0,-9"; scale: 1.1; tone: 1 },
            Pine { at: "2,0,-8.4"; scale: 0.8 }, Pine { at: "13,0,-3.4"; scale: 0.9; tone: 2 },
            Tree { at: "-11,0,5"; scale: 0.9 }, Tree { at: "12.8,0,0.6"; tone: 2; scale: 0.7 },
            Bush { at: "-3.4,0,7.6" }, Bush { at: "4.6,0,8.4"; scale: 0.7; tone: 0 },
            Rock { at: "13.6,0,3"; scale: 0.6 }
        ]
    }
    Mill {
        position: Qt.vector3d(6.4, 0, -2.8)
        eulerRotation.y: -14
        pace: 0
    }
    Person {
        look: 1
        position: Qt.vector3d(-2.4, 0, 3.4)
    }
    Person {
        look: 2
        position: Qt.vector3d(1.4, 0, 4.6)
    }
    Smoke { position: Qt.vector3d(-4.4, 6.8, -5.6); scale: Qt.vector3d(0.8, 0.8, 0.8) }
    Solid {
        castsShadows: false
        parts: [ Cloud { at: "-20,6,-10" }, Cloud { at: "21,9,-12"; scale: 1.3 }, Cloud { at: "17,-5,9"; scale: 0.8 } ]
    }
}
