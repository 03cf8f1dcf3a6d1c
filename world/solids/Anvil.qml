import QtQuick
import Fernhallow

/// A landmark: an anvil as large as a hut, with its hammer.
Group {
    Slab { points: [-3.6, -2, 0, -3, 3.6, -2, 4.2, 0, 3.6, 2, 0, 3, -3.6, 2, -4.2, 0]; height: 0.6; taper: 0.9; color: Theme.stone }
    Box { at: "0,0.6,0"; size: "2.6,0.7,2"; color: Theme.iron }
    Box { at: "0,1.2,0"; size: "1.6,1,1.3"; bevel: 0.2; color: Theme.iron }
    Box { at: "0.2,2.1,0"; size: "3.8,1,1.8"; color: Qt.lighter(Theme.iron, 1.15) }
    Drum { at: "-1.5,2.62,0"; tilt: "0,0,90"; radius: 0.55; top: 0.1; height: 1.9; sides: 10; color: Qt.lighter(Theme.iron, 1.15) }
    Group {
        at: "0.5,3.3,0.1"; tilt: "0,0,-24"
        Box { at: "-0.2,-0.3,0"; size: "1.9,1.1,1.2"; color: Theme.money }
        Drum { at: "0,0.4,0"; radius: 0.2; height: 3.2; sides: 7; color: Theme.beam }
    }
}
