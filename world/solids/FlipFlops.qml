import QtQuick
import Fernhallow

/// A giant's pair of flip-flops on the beach.
Group {
    id: pair

    property color cloth: Theme.roofs[0]

    component Sandal: Group {
        Slab { points: [-1.1, -2.8, 0, -3.4, 1.2, -2.7, 1.3, -0.6, 1, 2, 0, 3, -1, 2.2, -0.9, -0.4]; height: 0.5; color: pair.cloth }
        Slab { at: "0,0.52,0"; points: [-0.9, -2.6, 0, -3.1, 1, -2.5, 1.1, -0.6, 0.8, 1.8, 0, 2.7, -0.8, 2, -0.7, -0.4]; color: Theme.cloth }
        Box { at: "0.6,0.85,-0.7"; tilt: "0,-26,38"; size: "0.4,0.2,2.2"; bevel: 0.06; color: pair.cloth }
        Box { at: "-0.5,0.85,-0.7"; tilt: "0,26,-38"; size: "0.4,0.2,2.2"; bevel: 0.06; color: pair.cloth }
        Ball { at: "0,0.6,-1.75"; size: "0.5,0.8,0.5"; sides: 7; color: Theme.money }
    }

    Sandal { at: "-1.7,0,0"; turn: 8 }
    Sandal { at: "1.7,0,0.7"; turn: -14 }
}
