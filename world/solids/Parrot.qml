import QtQuick
import Fernhallow

/// A carved and painted wooden parrot on its perch.
Group {
    Drum { radius: 2; top: 1.8; height: 0.6; sides: 12; color: Theme.stone }
    Drum { at: "0,0.5,0"; radius: 0.35; height: 3.6; sides: 8; color: Theme.beam }
    Drum { at: "-1.8,4,0"; tilt: "0,0,-90"; radius: 0.25; height: 3.6; sides: 7; color: Theme.beam }
    Group {
        at: "0,4,0"
        Ball { tilt: "12,0,0"; size: "2.4,3.8,2.4"; sides: 13; color: Theme.roofs[0] }
        Ball { at: "0,0.6,0.45"; size: "1.8,2.6,1.9"; sides: 11; color: Theme.money }
        Ball { at: "0,2.9,0.4"; size: "2,2,2"; sides: 12; color: Theme.roofs[0] }
        Ball { at: "0.62,3.6,1"; size: "0.7,0.7,0.5"; sides: 8; color: Theme.cloth }
        Ball { at: "-0.62,3.6,1"; size: "0.7,0.7,0.5"; sides: 8; color: Theme.cloth }
        Ball { at: "0.64,3.8,1.32"; size: "0.3,0.34,0.24"; sides: 6; color: Theme.darkWood }
        Ball { at: "-0.64,3.8,1.32"; size: "0.3,0.34,0.24"; sides: 6; color: Theme.darkWood }
        Drum { at: "0,3.8,1.2"; tilt: "125,0,0"; radius: 0.42; top: 0.05; height: 1.2; sides: 8; color: Theme.darkWood }
        Ball { at: "1.25,0.7,-0.2"; tilt: "8,0,14"; size: "0.7,3,1.7"; sides: 9; color: Theme.roofs[2] }
        Ball { at: "-1.25,0.7,-0.2"; tilt: "8,0,-14"; size: "0.7,3,1.7"; sides: 9; color: Theme.roofs[2] }
        Box { at: "0,-2,-1.1"; tilt: "22,0,0"; size: "0.9,3,0.3"; color: Theme.leaves[0] }
        Drum { at: "0,4.6,0.2"; tilt: "-24,0,0"; radius: 0.3; top: 0; height: 1.1; sides: 6; color: Theme.money }
    }
}
