import QtQuick
import QtQuick3D
import Fernhallow

/// A mill behind a scaffold.
///
///     ./play --look MillRepair content/pictures/waiting-mill.jpg
WaitingPicture {
    seed: 5

    ways: Footpath { points: [-80, 7, -30, 8, -10, 6.6, 4, 7.4, 24, 6, 80, 9]; width: 4 }
    parts: [
        Repeated {
            at: "-4.5,0,4.4"; count: 4; step: "3,0,0"
            Drum { radius: 0.15; height: 3.6; sides: 6; color: Theme.beam }
            Drum { at: "0,0,1.6"; radius: 0.15; height: 3.6; sides: 6; color: Theme.beam }
        },
        Box { at: "0,2.3,5.2"; size: "10,0.2,1.8"; bevel: 0.03; color: Theme.plank },
        PlankPile { at: "-7.6,0,3.4"; turn: 14; scale: 0.8 }, LogPile { at: "8.6,0,3"; turn: -10; scale: 0.8; rows: 2 },
        // A new sail lies ready
        MillSail { at: "-3.6,0.3,12.4"; tilt: "-90,0,0"; turn: -74 },
        House { at: "-13,0,-9"; turn: 10; scale: 0.9 },
        House { at: "13,0,-10"; turn: -10; scale: 0.9; roofColor: Theme.roofs[3] }
    ]
    Mill { pace: 0; position: "0,0,1"; scale: Qt.vector3d(0.82, 0.82, 0.82) }
    Person { look: 5; position: "-3,2.5,5.2" }
    Person { look: 2; position: "2.6,2.5,5.2" }
    Person { look: 1; position: "6.6,0,5.6"; eulerRotation.y: 200 }
}
