import QtQuick
import Fernhallow

/// A guard before the locked gate of a town.
///
///     ./play --look ClosedGate content/pictures/waiting-gate.jpg
WaitingPicture {
    seed: 2

    component Wall: Group {
        Box { size: "14,3.6,1.4"; color: Theme.wall }
        Box { size: "14,0.7,1.8"; color: Theme.stone }
        Repeated {
            at: "-6.4,3.5,0"; count: 7; step: "2.1,0,0"
            Box { size: "1.2,0.9,1.5"; color: Theme.stone }
        }
    }
    component Lock: Group {
        Repeated {
            at: "-0.5,0.9,0"; count: 2; step: "1,0,0"
            Box { size: "0.24,0.9,0.24"; color: Theme.iron }
        }
        Box { at: "0,1.6,0"; size: "1.24,0.24,0.24"; color: Theme.iron }
        Box { size: "1.7,1.3,0.5"; color: Theme.money }
        Box { at: "0,0.35,0.1"; size: "0.3,0.6,0.5"; color: Theme.darkWood }
    }

    ways: Footpath { points: [0, -1, 0.4, 6, -2, 14, -1, 40]; width: 5 }
    parts: [
        Group {
            scale: 1.08
            TownGate { banner: Theme.roofs[0] }
            Wall { at: "-12.4,0,0" }
            Wall { at: "12.4,0,0" }
            Wall { at: "-26.4,0,0" }
            Wall { at: "26.4,0,0" }
            Repeated {
                at: "-2.28,0,0"; count: 7; step: "0.76,0,0"
                Box { size: "0.72,4.9,0.5"; bevel: 0.06; color: Theme.beam }
            }
            Repeated {
                at: "0,0.7,0.25"; count: 2; step: "0,1.7,0"
                Box { size: "5.4,0.3,0.2"; bevel: 0.03; color: Theme.iron }
            }
            Lock { at: "0,0.75,0.5" }
        },
        House { at: "-12,0,-14"; turn: 6; walls: 5; roofColor: Theme.roofs[3] },
        House { at: "1,0,-19"; scale: 0.9; walls: 6; roofColor: Theme.roofs[2] },
        House { at: "13,0,-13"; turn: -8; walls: 5; roofColor: Theme.roofs[1] },
        Lantern { at: "-6.4,0,3.6" }, Lantern { at: "6.4,0,3.6" },
        Drum { at: "-2.7,0,2.9"; radius: 0.09; height: 3.4; sides: 6; color: Theme.beam },
        Drum { at: "-2.7,3.3,2.9"; radius: 0.22; top: 0; height: 0.7; sides: 4; color: Theme.iron }
    ]
    Person { look: 5; position: "-3.4,0,2.8"; eulerRotation.y: 20 }
    Person { look: 3; position: "1.4,0,4.4"; eulerRotation.y: 190 }
}
