import QtQuick
import Fernhallow

/// Two towers with a banner between them, over a road that leads up the map.
Group {
    id: gate

    property color banner: Theme.roofs[2]

    Repeated {
        at: "-4.2,0,0"; count: 2; step: "8.4,0,0"
        Drum { radius: 1.5; top: 1.35; height: 6; sides: 10; color: Theme.wall }
        Drum { at: "0,5.8,0"; radius: 1.75; height: 0.6; sides: 10; color: Theme.stone }
        Drum { at: "0,6.3,0"; radius: 1.9; top: 0.1; height: 2.6; sides: 10; color: gate.banner }
        Ball { at: "0,8.7,0"; size: "0.5,0.5,0.5"; sides: 6; color: Theme.money }
    }
    Box { at: "0,4.8,0"; size: "6.4,0.6,0.8"; color: Theme.beam }
    Box { at: "0,3,0.3"; size: "4.4,1.9,0.14"; bevel: 0.03; color: gate.banner }
    Box { at: "0,3.5,0.36"; size: "1.1,0.9,0.14"; bevel: 0.03; color: Theme.money }
}
