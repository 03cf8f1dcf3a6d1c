import QtQuick
import Fernhallow

/// A stage with a curtain, for speeches and songs.
Group {
    id: podium

    property color cloth: Theme.roofs[0]

    Box { size: "9,1,5"; color: Theme.plank }
    Box { at: "0,0,3"; size: "2.4,0.5,1.2"; color: Theme.plank }
    Repeated {
        at: "-4.2,0.9,-2.1"; count: 2; step: "8.4,0,0"
        Box { size: "0.4,5,0.4"; color: Theme.beam }
        Box { at: "0,0,4"; size: "0.4,4.4,0.4"; color: Theme.beam }
    }
    Repeated {
        at: "-3.5,1,-2.1"; count: 4; step: "2.33,0,0"
        Box { size: "1.16,4.4,0.3"; bevel: 0.14; color: podium.cloth }
        Box { at: "1.16,0,0"; size: "1.16,4.4,0.24"; bevel: 0.12; color: Theme.cloth }
    }
    Box { at: "0,5.3,0"; tilt: "8,0,0"; size: "9.4,0.3,5.4"; color: podium.cloth }
    Repeated {
        at: "-3.7,4.75,2.55"; count: 7; step: "1.24,0,0"
        Ball { size: "1.2,1,0.3"; sides: 8; color: Theme.cloth }
    }
}
