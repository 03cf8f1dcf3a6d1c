import QtQuick
import Fernhallow

/// A hammock between two posts, with somebody in it.
Group {
    id: hammock

    property color cloth: Theme.roofs[3]

    Repeated {
        at: "-2.7,0,0"; count: 2; step: "5.4,0,0"
        Drum { radius: 0.17; height: 2.4; sides: 6; color: Theme.beam }
    }
    Box { at: "-1.7,1.35,0"; tilt: "0,0,-28"; size: "2,0.14,1.3"; bevel: 0.05; color: hammock.cloth }
    Box { at: "0,0.9,0"; size: "1.9,0.14,1.4"; bevel: 0.05; color: Theme.cloth }
    Box { at: "1.7,1.35,0"; tilt: "0,0,28"; size: "2,0.14,1.3"; bevel: 0.05; color: hammock.cloth }
    Ball { at: "-0.2,1,0"; size: "1.9,0.7,0.9"; sides: 8; color: Theme.clothes[3] }
    Ball { at: "-1.3,1.25,0"; size: "0.75,0.75,0.75"; sides: 8; color: Theme.skin }
}
