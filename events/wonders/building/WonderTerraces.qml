import QtQuick
import Fernhallow

/// The wonder's first storey: two round terraces and the stairs that lead up.
Group {
    Drum { radius: 19; top: 18.6; height: 1.4; sides: 32; color: Theme.stone }
    Drum { at: "0,1.4,0"; radius: 18.8; height: 0.2; sides: 32; color: Theme.path }
    Drum { at: "0,1.5,0"; radius: 15; top: 14.7; height: 1.3; sides: 32; color: Qt.lighter(Theme.stone, 1.12) }
    Drum { at: "0,2.8,0"; radius: 14.9; height: 0.2; sides: 32; color: Theme.cloth }
    Drum { at: "0,2.9,0"; radius: 9; height: 0.14; sides: 16; color: Theme.roofs[3] }
    Drum { at: "0,2.9,0"; radius: 7.6; height: 0.18; sides: 8; color: Theme.cloth }
    Drum { at: "0,2.9,0"; radius: 3; height: 0.22; sides: 8; color: Theme.roofs[1] }
    Repeated {
        at: "0,0,17.6"; count: 7; step: "0,0.43,-0.9"
        Box { size: "6.4,0.43,7"; bevel: 0.05; color: Theme.cloth }
    }
    Repeated {
        at: "-3.7,0,19.6"; count: 2; step: "7.4,0,0"
        Box { size: "1.2,2.4,2.6"; color: Theme.wall }
        Ball { at: "0,2.3,0.4"; size: "1.2,1.2,1.2"; sides: 9; color: Theme.money }
    }
    Repeated {
        turn: 20; count: 33; turnStep: 10
        Box { at: "0,1.5,18.2"; size: "0.5,1,0.5"; color: Theme.wall }
        Box { at: "0,2.4,18.15"; size: "3.25,0.3,0.6"; color: Theme.wall }
    }
}
