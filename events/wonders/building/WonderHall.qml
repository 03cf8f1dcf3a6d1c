import QtQuick
import Fernhallow

/// The round hall of arches, with its skirt of tiles.
Group {
    Drum { turn: 15; radius: 11.2; height: 6; sides: 12; color: Theme.wall }
    Drum { turn: 15; radius: 11.6; height: 0.7; sides: 12; color: Theme.stone }
    Repeated {
        count: 12; turnStep: 30
        RoundArch { at: "0,0.7,10.85"; span: 2.6; height: 2.5; frame: Theme.roofs[3]; inside: Theme.roofs[2] }
        Group {
            turn: 15
            Drum { at: "0,0,11.5"; radius: 0.55; top: 0.45; height: 5.4; sides: 8; color: Theme.cloth }
            Box { at: "0,4.9,11.5"; size: "1.4,0.5,1.4"; color: Theme.money }
        }
    }
    Drum { at: "0,5.4,0"; turn: 15; radius: 12.9; top: 11.6; height: 0.8; sides: 12; color: Qt.darker(Theme.roofs[0], 1.1) }
    Drum { at: "0,6.2,0"; turn: 15; radius: 11.6; top: 10.4; height: 0.7; sides: 12; color: Theme.roofs[0] }
    Drum { at: "0,6.6,0"; turn: 15; radius: 10.4; height: 0.4; sides: 12; color: Theme.cloth }
}
