import QtQuick
import QtQuick3D
import Fernhallow

/// All solids side by side, for people to look at.
World {
    distance: 62
    target: "0,0,-2"

    Ground {
        parts: [
            Footpath { points: [-45, 9, -20, 7, 0, 9, 20, 6, 45, 9] },
            Footpath { points: [1, 9, -1, 0, 2, -12, 0, -30] },
            River { points: [-50, 22, -20, 20, 5, 24, 50, 20] }
        ]
    }
    Solid {
        parts: [
            Scattered {
                at: "0,0,-30"; area: "90,14"; count: 60
                Pine {}
            },
            House { at: "-24,0,-4"; turn: 12 },
            House { at: "-9,0,-10"; turn: -8; roofColor: Theme.roofs[1]; width: 12 },
            Tree { at: "8,0,-9" }, Tree { at: "13,0,-6"; tone: 1 }, Tree { at: "18,0,-10"; tone: 2 },
            Bush { at: "10,0,-2" }, Palm { at: "35,0,-6" }, Rock { at: "37,0,2" },
            Well { at: "5,0,2" }, Field { at: "-22,0,14"; width: 12; depth: 8 },
            Field { at: "-9,0,14"; crop: 1; width: 10; depth: 8; ripeness: 0.4 },
            Barrel { at: "10,0,3" }, Crate { at: "12,0,3" }, Sack { at: "14,0,3" }, HayBale { at: "16.5,0,3" },
            LogPile { at: "21,0,2" }, PlankPile { at: "27,0,2" }, Cart { at: "32,0,3" },
            Lantern { at: "5,0,13" }, Bench { at: "8,0,13" }, Stall { at: "12,0,13" }, Signpost { at: "16,0,13" },
            Boat { at: "24,0.1,20" }, Pier { at: "18,0,16.5"; turn: -90; length: 6 },
            Bridge { at: "-1,0,22"; turn: 90 },
            Fence { points: [-15, 18.6, -4, 18.6, -4, 9.5]; color: Theme.plank }
        ]
    }
    Mill { position: "25,0,-8"; eulerRotation.y: -15 }
    Repeater3D {
        model: 6
        Person { look: index; position: Qt.vector3d(-8 + index * 2.2, 0, 5) }
    }
}
