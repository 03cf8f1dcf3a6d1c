import QtQuick
import Fernhallow

/// The building site of the wonder, staked out and with the first stone.
Group {
    Drum { radius: 17.2; top: 16.6; height: 0.22; sides: 32; color: Theme.bank }
    Drum { radius: 12; top: 10.6; height: 0.3; sides: 24; color: Qt.darker(Theme.bank, 1.07) }
    Repeated {
        count: 16; turnStep: 22.5
        Drum { at: "0,0,17"; radius: 0.2; height: 2; sides: 5; color: Theme.beam }
        Ball { at: "0,1.9,17"; size: "0.6,0.6,0.6"; sides: 6; color: Theme.roofs[0] }
        Group { turn: 11.25; Box { at: "0,1.3,16.67"; size: "6.6,0.14,0.14"; bevel: 0; color: Theme.cloth } }
    }
    Box { at: "0,0.3,0"; turn: 20; size: "4,2.4,3"; bevel: 0.25; color: Theme.wall }
    Pennant { at: "0,2.5,0"; scale: 1.4 }
    PlankPile { at: "-8,0.3,6"; turn: 30 } Cart { at: "7,0.3,8"; turn: -20; scale: 1.3; load: Theme.stone }
}
