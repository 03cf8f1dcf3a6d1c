import QtQuick
import Fernhallow

/// Two who cannot meet, for the river took the bridge.
///
///     ./play --look BrokenBridge content/pictures/waiting-bridge.jpg
WaitingPicture {
    id: picture

    component Stump: Group {
        Bridge { length: 4; width: 4 }
        Box { at: "2.6,0.1,-0.9"; tilt: "0,0,-22"; size: "1,0.25,1.7"; bevel: 0.05; color: Theme.plank }
        Box { at: "2.3,1,2"; tilt: "0,0,-48"; size: "1.4,0.18,0.18"; bevel: 0.03; color: Theme.beam }
    }
    component Plank: Box { size: "3.4,0.25,0.9"; bevel: 0.05; color: Theme.plank }

    ways: [
        Footpath { points: [-80, -4, -40, -2, -20, 1.4, -5, 0]; width: 4 },
        Footpath { points: [5, 0, 20, -1.4, 36, 2, 80, 6]; width: 4 },
        River { points: [90, -27, 40, -23, 12, -21, 1, -12, 0, 0, -1.6, 12, 1, 26, 0, 60]; width: 7 }
    ]
    parts: [
        Stump { at: "-4.8,0,0" },
        Stump { at: "4.8,0,0"; turn: 180 },
        Plank { at: "0.6,0.05,4.4"; turn: 34 }, Plank { at: "-1.8,0.05,9"; turn: -50 }, Plank { at: "1.4,0.05,-6"; turn: 80 },
        Signpost { at: "-8.6,0,-3.2"; scale: 1.25 },
        House { at: "-13.4,0,-14"; turn: 12; scale: 0.86 },
        House { at: "-1.6,0,-27"; scale: 0.8; roofColor: Theme.roofs[3] },
        House { at: "14.6,0,-12.6"; turn: -10; scale: 0.8; roofColor: Theme.roofs[1] },
        Reeds { at: "-5,0,5" }, Reeds { at: "5,0,-4.6"; scale: 0.9 }, Lilies { at: "-0.4,0,15" },
        Duck { at: "-0.6,0.1,-3.4"; turn: 70 }, Duck { at: "0.8,0.1,-2.4"; turn: 60; scale: 0.7 }
    ]
    Person { look: 1; position: "-4.4,0.55,0.2"; eulerRotation.y: 80 }
    Person { look: 0; position: "4.4,0.55,0.2"; eulerRotation.y: -80 }
    Person { look: 3; position: "7.4,0,0.8"; eulerRotation.y: -70 }
}
