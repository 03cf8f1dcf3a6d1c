import QtQuick
import Fernhallow

/// A hand cart with a load.
Group {
    id: cart

    property color load: Theme.crops[0]

    Box { at: "0,0.8,0"; size: "2.6,0.25,1.5"; bevel: 0.05; color: Theme.plank }
    Repeated {
        at: "0,0.95,-0.75"; count: 2; step: "0,0,1.5"
        Box { size: "2.6,0.55,0.15"; bevel: 0.04; color: Theme.beam }
    }
    Ball { at: "0,0.5,0"; size: "2.3,1.6,1.4"; sides: 9; color: cart.load }
    Repeated {
        at: "-0.3,0.6,-0.9"; count: 2; step: "0,0,1.65"
        Drum { tilt: "90,0,0"; radius: 0.62; height: 0.16; sides: 12; color: Theme.darkWood }
    }
    Repeated {
        at: "1.2,0.85,-0.5"; count: 2; step: "0,0,1"
        Box { at: "0.9,-0.1,0"; tilt: "0,0,-14"; size: "1.9,0.14,0.14"; bevel: 0.02; color: Theme.beam }
    }
}
