import QtQuick
import Fernhallow

/// A landmark: a giant ball of wool with its needles.
Group {
    id: yarn

    property color wool: Theme.flowers[2]

    Slab { at: "0,0.15,0"; points: [-3, -2, 0, -3, 3, -2, 3.6, 0, 3, 2, 0, 3, -3, 2, -3.6, 0]; height: 0.3; taper: 0.9; color: Theme.stone }
    Ball { at: "0,0.3,0"; size: "4.4,4.2,4.4"; sides: 16; color: yarn.wool }
    Repeated {
        at: "0,2.4,0"; count: 3; turnStep: 60
        Drum { at: "0,-0.25,0"; tilt: "62,0,0"; radius: 2.26; height: 0.5; sides: 18; color: Qt.darker(yarn.wool, 1.2) }
    }
    Group {
        at: "0,2.2,0"
        Drum { tilt: "0,20,-34"; radius: 0.16; height: 4.2; sides: 6; color: Theme.plank }
        Ball { at: "2.2,3.2,-0.8"; size: "0.6,0.6,0.6"; sides: 7; color: Theme.money }
        Drum { tilt: "0,-20,34"; radius: 0.16; height: 4.2; sides: 6; color: Theme.plank }
        Ball { at: "-2.2,3.2,-0.8"; size: "0.6,0.6,0.6"; sides: 7; color: Theme.money }
    }
    Ribbon { at: "0,0.18,0"; points: [1.6, 1.6, 3.2, 3.2, 5, 2.6, 6, 4, 7.4, 3.4]; width: 0.34; color: yarn.wool }
}
