import QtQuick
import Fernhallow

/// One of the four towers around the hall.
Group {
    Drum { radius: 3.4; top: 3; height: 3.4; sides: 12; color: Theme.stone }
    Drum { radius: 2.7; top: 2.3; height: 15; sides: 12; color: Theme.wall }
    Drum { at: "0,8.6,0"; radius: 2.7; height: 0.45; sides: 12; color: Theme.roofs[3] }
    Drum { at: "0,13.4,0"; radius: 2.35; top: 3.1; height: 1.2; sides: 12; color: Theme.stone }
    Drum { at: "0,14.6,0"; radius: 3; height: 2.8; sides: 12; color: Theme.cloth }
    Repeated {
        count: 6; turnStep: 60
        RoundArch { at: "0,15.1,2.8"; span: 0.9; height: 1.1; frame: Theme.roofs[3] }
    }
    Repeated {
        count: 2; turnStep: 180
        RoundArch { at: "0,5,2.45"; span: 0.9; height: 1.7 }
        RoundArch { at: "0,10.2,2.3"; span: 0.9; height: 1.5 }
    }
    Drum { at: "0,17.3,0"; radius: 3.8; top: 2.1; height: 1.8; sides: 12; color: Qt.darker(Theme.roofs[2], 1.08) }
    Drum { at: "0,19.1,0"; radius: 2.1; top: 0; height: 4.8; sides: 12; color: Qt.lighter(Theme.roofs[2], 1.1) }
    Ball { at: "0,23.4,0"; size: "0.9,0.9,0.9"; sides: 8; color: Theme.money }
}
