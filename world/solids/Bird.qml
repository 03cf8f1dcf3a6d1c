import QtQuick
import Fernhallow

/// A gull on the wing, flying along x.
Group {
    Ball { at: "0,-0.15,0"; size: "1.2,0.32,0.34"; sides: 7; color: Theme.cloth }
    Slab {
        tilt: "-20,0,0"; points: [0.35, 0.1, 0.2, 0.9, -0.55, 1.75, -0.25, 0.8, -0.25, 0.1]; height: 0.06
        color: Theme.cloth
    }
    Slab {
        tilt: "20,0,0"; points: [0.35, -0.1, 0.2, -0.9, -0.55, -1.75, -0.25, -0.8, -0.25, -0.1]; height: 0.06
        color: Theme.cloth
    }
    Ball { at: "0.55,-0.08,0"; size: "0.4,0.16,0.14"; sides: 5; color: Theme.money }
}
