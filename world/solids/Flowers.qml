import QtQuick
import Fernhallow

/// A handful of flowers of one kind in high grass.
Group {
    id: flowers

    property int tone: 0

    Repeated {
        count: 5; turnStep: 72
        Ball { at: "0.75,0.25,0.1"; size: "0.6,0.42,0.6"; sides: 5; color: Theme.flowers[flowers.tone] }
        Drum { at: "0.45,0,0.3"; tilt: "0,0,-14"; radius: 0.16; top: 0; height: 0.7; sides: 4; color: Theme.leaves[0] }
    }
    Ball { at: "0,0.42,0"; size: "0.66,0.46,0.66"; sides: 5; color: Theme.flowers[flowers.tone] }
    Ball { at: "1.3,0.15,0.9"; size: "0.5,0.38,0.5"; sides: 5; color: Theme.flowers[flowers.tone] }
    Ball { at: "-1.2,0.15,-0.7"; size: "0.5,0.38,0.5"; sides: 5; color: Theme.flowers[flowers.tone] }
}
