import QtQuick
import Fernhallow

/// A group of oversized mushrooms.
Group {
    id: mushrooms

    property color cap: Theme.roofs[0]

    component Mushroom: Group {
        Drum { radius: 0.55; top: 0.4; height: 2.4; sides: 9; color: Theme.cloth }
        Ball { at: "0,1.5,0"; size: "3.6,2.2,3.6"; sides: 14; color: mushrooms.cap }
        Repeated {
            at: "0,2.9,0"; count: 5; turnStep: 72
            Ball { at: "1.05,0,0"; size: "0.7,0.5,0.7"; sides: 6; color: Theme.cloth }
        }
        Ball { at: "0,3.4,0"; size: "0.8,0.45,0.8"; sides: 6; color: Theme.cloth }
    }

    Mushroom { tilt: "0,0,-6" }
    Mushroom { at: "2.6,0,1"; tilt: "0,0,-12"; scale: 0.62 }
    Mushroom { at: "-1.9,0,1.5"; tilt: "0,0,10"; scale: 0.45 }
}
