import QtQuick
import Fernhallow

/// The shaft that carries the lantern, with a clock to each side.
Group {
    Drum { turn: 22.5; radius: 6; top: 4.2; height: 2; sides: 8; color: Theme.roofs[1] }
    Drum { turn: 22.5; radius: 4.4; top: 3.9; height: 9; sides: 8; color: Theme.wall }
    Repeated {
        count: 8; turnStep: 45
        RoundArch { at: "0,3.4,3.8"; span: 1; height: 2.8; frame: Theme.roofs[3]; inside: Theme.roofs[2] }
    }
    Drum { at: "0,8,0"; turn: 45; radius: 4.2; top: 5.7; height: 1.2; sides: 4; color: Theme.stone }
    Box { at: "0,9.2,0"; size: "7.6,6.6,7.6"; color: Theme.cloth }
    Repeated {
        count: 4; turnStep: 90
        Drum { at: "0,12.4,3.7"; tilt: "90,0,0"; radius: 2.7; height: 0.35; sides: 20; color: Theme.money }
        Drum { at: "0,12.4,3.8"; tilt: "90,0,0"; radius: 2.25; height: 0.35; sides: 20; color: Theme.roofs[2] }
        Box { at: "0,12.4,4.2"; size: "0.32,1.9,0.14"; bevel: 0; color: Theme.cloth }
        Box { at: "0,12.4,4.2"; tilt: "0,0,-120"; size: "0.36,1.3,0.14"; bevel: 0; color: Theme.cloth }
        Ball { at: "0,12.1,4.2"; size: "0.6,0.6,0.4"; sides: 7; color: Theme.money }
        Drum { at: "3.8,8.8,3.8"; radius: 0.75; height: 7; sides: 8; color: Theme.wall }
        Drum { at: "3.8,7.4,3.8"; radius: 0; top: 0.75; height: 1.4; sides: 8; color: Theme.stone }
    }
    Box { at: "0,15.6,0"; size: "9.4,0.7,9.4"; color: Theme.roofs[3] }
    Box { at: "0,16.3,0"; size: "8.8,0.7,8.8"; color: Theme.cloth }
}
