import QtQuick
import Fernhallow

Group {
    Drum { radius: 3.4; height: 0.9; sides: 14; color: Theme.stone }
    Drum { at: "0,0.55,0"; radius: 3; height: 0.4; sides: 14; color: Theme.water }
    Drum { radius: 0.6; top: 0.45; height: 2.4; sides: 8; color: Theme.stone }
    Drum { at: "0,2.1,0"; radius: 0.6; top: 1.6; height: 0.6; sides: 12; color: Theme.stone }
    Drum { at: "0,2.6,0"; radius: 1.35; height: 0.14; sides: 12; color: Qt.lighter(Theme.water, 1.15) }
    Ball { at: "0,2.5,0"; size: "0.9,1.2,0.9"; sides: 8; color: Qt.lighter(Theme.water, 1.2) }
    Repeated {
        count: 6; turnStep: 60
        Drum { at: "1.7,0.9,0"; tilt: "0,0,-8"; radius: 0.12; height: 1.6; sides: 5; color: Qt.lighter(Theme.water, 1.2) }
    }
}
