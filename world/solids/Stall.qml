import QtQuick
import Fernhallow

/// A market stall under a striped awning.
Group {
    id: stall

    property color cloth: Theme.roofs[0]
    property color goods: Theme.crops[2]

    Box { size: "3.6,1.1,1.4"; color: Theme.plank }
    Repeated {
        at: "-1.2,1,0"; count: 3; step: "1.2,0,0"
        Ball { size: "0.9,0.5,0.9"; sides: 7; color: stall.goods }
    }
    Repeated {
        at: "-1.7,0,0.9"; count: 2; step: "3.4,0,0"
        Box { size: "0.18,2.35,0.18"; bevel: 0.02; color: Theme.beam }
        Box { at: "0,0,-1.8"; size: "0.18,2.9,0.18"; bevel: 0.02; color: Theme.beam }
    }
    Repeated {
        at: "-1.6,2.7,0"; count: 3; step: "1.6,0,0"
        Box { tilt: "17,0,0"; size: "0.8,0.14,2.6"; bevel: 0.04; color: stall.cloth }
    }
    Repeated {
        at: "-0.8,2.7,0"; count: 2; step: "1.6,0,0"
        Box { tilt: "17,0,0"; size: "0.8,0.14,2.6"; bevel: 0.04; color: Theme.cloth }
    }
}
