import QtQuick
import Fernhallow

/// A coconut of the size of a shed, opened, with a straw.
Group {
    Slab { points: [-3, -2, 0, -3, 3, -2, 3.6, 0, 3, 2, 0, 3, -3, 2, -3.6, 0]; height: 0.4; taper: 0.9; color: Theme.stone }
    Drum { at: "0,0.3,0"; radius: 1.5; top: 2.5; height: 1.4; sides: 16; color: Theme.beam }
    Drum { at: "0,1.6,0"; radius: 2.5; top: 2.3; height: 1.5; sides: 16; color: Theme.beam }
    Drum { at: "0,2.9,0"; radius: 2.3; height: 0.3; sides: 16; color: Theme.cloth }
    Drum { at: "0,3,0"; radius: 1.75; height: 0.24; sides: 16; color: Theme.shallows }
    Drum { at: "0.5,2.6,0"; tilt: "0,0,-18"; radius: 0.17; height: 3.4; sides: 7; color: Theme.roofs[0] }
    Group {
        at: "-1.2,3.2,0.4"; tilt: "0,0,14"
        Drum { radius: 0.07; height: 1.8; sides: 5; color: Theme.plank }
        Drum { at: "0,1.6,0"; radius: 1.3; top: 0.1; height: 0.6; sides: 10; color: Theme.flowers[2] }
    }
}
