import QtQuick
import Fernhallow

/// A parasol beside a towel.
Group {
    id: parasol

    property color cloth: Theme.roofs[0]

    Drum { tilt: "0,0,-8"; radius: 0.1; height: 3.2; sides: 6; color: Theme.cloth }
    Group {
        at: "0.45,2.7,0"; tilt: "0,0,-8"
        Drum { radius: 2.2; top: 0.1; height: 0.9; sides: 10; color: parasol.cloth }
        Drum { at: "0,0.06,0"; radius: 1.2; top: 0.08; height: 0.92; sides: 10; color: Theme.cloth }
    }
    Box { at: "1.9,0.06,0.8"; turn: 70; size: "3,0.12,1.3"; bevel: 0.04; color: parasol.cloth }
    Box { at: "1.9,0.1,0.8"; turn: 70; size: "3.02,0.12,0.4"; bevel: 0.04; color: Theme.cloth }
}
