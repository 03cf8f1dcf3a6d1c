import QtQuick
import Fernhallow

Group {
    Slab { points: [-2, -0.7, 0.6, -0.8, 2.4, 0, 0.6, 0.8, -2, 0.7]; height: 0.8; taper: 1.25; color: Theme.beam }
    Slab { at: "0,0.82,0"; points: [-1.7, -0.5, 0.6, -0.6, 2, 0, 0.6, 0.6, -1.7, 0.5]; color: Theme.darkWood }
    Box { at: "-0.8,0.75,0"; size: "0.4,0.16,1.3"; bevel: 0.03; color: Theme.plank }
    Box { at: "0.6,0.75,0"; size: "0.4,0.16,1.3"; bevel: 0.03; color: Theme.plank }
}
