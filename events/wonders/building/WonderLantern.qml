import QtQuick
import Fernhallow

/// The crown of the wonder: a ring of columns under a dome, open for the light.
Group {
    Repeated {
        count: 4; turnStep: 90
        Drum { at: "3.8,0,3.8"; radius: 0.7; height: 1.6; sides: 8; color: Theme.wall }
        Drum { at: "3.8,1.6,3.8"; radius: 1; top: 0; height: 2.6; sides: 8; color: Theme.roofs[0] }
    }
    Drum { radius: 4.2; height: 1; sides: 16; color: Theme.stone }
    Drum { at: "0,1,0"; radius: 0.7; top: 1.7; height: 1.2; sides: 10; color: Theme.money }
    Repeated {
        turn: 30; count: 6; turnStep: 60
        Drum { at: "0,1,3.6"; radius: 0.4; top: 0.33; height: 6.6; sides: 8; color: Theme.cloth }
        Box { at: "0,7.2,3.6"; size: "1,0.4,1"; color: Theme.money }
    }
    Drum { at: "0,7.6,0"; radius: 4.1; top: 4.7; height: 0.9; sides: 16; color: Theme.money }
    Ball { at: "0,7.7,0"; size: "8.6,6.4,8.6"; sides: 16; color: Theme.glory }
    Drum { at: "0,13.3,0"; radius: 2.1; top: 0.15; height: 3.4; sides: 16; color: Theme.glory }
    Repeated {
        count: 8; turnStep: 45
        Ball { at: "0,8.4,4.3"; size: "0.8,0.8,0.8"; sides: 7; color: Theme.money }
    }
    Ball { at: "0,16.2,0"; size: "1.2,1.2,1.2"; sides: 9; color: Theme.money }
}
