import QtQuick
import Fernhallow

/// Curled up around its own tail. Better not to wake it.
Group {
    id: dragon

    property color skin: Theme.roofs[1]
    property color belly: Theme.roofs[3]

    component Spine: Drum { radius: 0.55; top: 0; height: 1.3; sides: 4; color: dragon.belly }

    // The back, thick in the middle, along three quarters of a circle
    Ball { at: "4.6,-0.6,-1.6"; size: "5.6,4.6,5"; sides: 12; color: dragon.skin }
    Ball { at: "2.2,-0.6,-4.4"; size: "6,5.2,5"; sides: 12; color: dragon.skin }
    Ball { at: "-1.8,-0.6,-5"; size: "6.2,5.4,5"; sides: 12; color: dragon.skin }
    Ball { at: "-5,-0.5,-2.6"; size: "5,4.4,5"; sides: 12; color: dragon.skin }
    Ball { at: "-5.8,-0.4,0.8"; size: "3.8,3.2,4.4"; sides: 10; color: dragon.skin }
    Ball { at: "-4.2,-0.3,3.6"; size: "4,2.3,3"; sides: 10; color: dragon.skin }
    Ball { at: "-1.2,-0.2,4.9"; size: "4,1.7,2.2"; sides: 9; color: dragon.skin }
    Drum { at: "0.4,0.45,5.2"; tilt: "0,0,-90"; radius: 1.1; top: 0; height: 2.2; sides: 4; color: dragon.belly }
    Spine { at: "4.8,3.7,-1.9" }
    Spine { at: "2.4,4.3,-4.5"; scale: 1.2 }
    Spine { at: "-1.6,4.5,-5.1"; scale: 1.3 }
    Spine { at: "-5,3.6,-2.8"; scale: 1.1 }
    Spine { at: "-5.9,2.6,0.8" }
    Spine { at: "-4.3,1.8,3.7"; scale: 0.8 }
    // A folded wing
    Group {
        at: "-0.2,3.2,-2.4"; tilt: "24,0,0"
        Slab { points: [-4.6, -1.4, 0, -2, 4.4, -1, 2.6, 1.4, 1, 0.7, -0.6, 2, -2, 0.9, -3.8, 1.8]; height: 0.3; color: dragon.belly }
    }
    // The head rests on the ground
    Ball { at: "5.4,-0.3,2.2"; size: "3.4,2.8,4"; sides: 11; color: dragon.skin }
    Ball { at: "4.6,-0.2,4.6"; size: "3.2,2.5,3.4"; sides: 11; color: dragon.skin }
    Ball { at: "3.9,-0.2,6.4"; size: "2.3,1.7,2.6"; sides: 10; color: Qt.lighter(dragon.skin, 1.12) }
    Ball { at: "3.4,0.85,7.3"; size: "0.4,0.4,0.4"; sides: 6; color: Theme.darkWood }
    Ball { at: "4.3,0.85,7.4"; size: "0.4,0.4,0.4"; sides: 6; color: Theme.darkWood }
    // Eyes that are shut, and horns
    Box { at: "3.5,1.5,5.5"; turn: -20; size: "0.8,0.14,0.3"; bevel: 0.04; color: Theme.darkWood }
    Box { at: "5.1,1.5,5.7"; turn: 16; size: "0.8,0.14,0.3"; bevel: 0.04; color: Theme.darkWood }
    Drum { at: "4,1.9,4"; tilt: "-50,0,0"; radius: 0.4; top: 0; height: 1.7; sides: 6; color: Theme.cloth }
    Drum { at: "5.6,1.9,4.2"; tilt: "-50,0,0"; radius: 0.4; top: 0; height: 1.7; sides: 6; color: Theme.cloth }
}
