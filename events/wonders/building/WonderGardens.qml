import QtQuick
import Fernhallow

/// The storey on the hall's roof, among trees and hanging flowers.
Group {
    Drum { turn: 15; radius: 10.2; height: 0.7; sides: 12; color: Theme.stone }
    Drum { at: "0,0.5,0"; turn: 15; radius: 9.7; height: 0.3; sides: 12; color: Theme.leaves[0] }
    Drum { turn: 22.5; radius: 6.8; height: 6.2; sides: 8; color: Theme.cloth }
    Repeated {
        count: 8; turnStep: 45
        RoundArch { at: "0,1.8,6.3"; span: 1.9; height: 2.1; frame: Theme.money }
        Group {
            turn: 22.5
            Box { at: "0,0,6.7"; size: "0.9,6,0.9"; color: Theme.wall }
            Ball { at: "0,4.6,7.5"; size: "1.5,2.8,1"; sides: 7; color: Theme.leaves[1] }
            Ball { at: "0.2,5.6,7.9"; size: "0.6,0.6,0.5"; sides: 6; color: Theme.flowers[2] }
            Ball { at: "0,6.6,6.8"; size: "2,1.6,1.8"; sides: 8; color: Theme.leaves[0] }
        }
    }
    Repeated {
        turn: 30; count: 11; turnStep: 30
        Ball { at: "0,0.3,9.3"; size: "2.6,1.7,1.8"; sides: 8; color: Theme.leaves[1] }
        Ball { at: "0.6,1.5,9.6"; size: "0.7,0.6,0.7"; sides: 6; color: Theme.flowers[2] }
        Ball { at: "-0.6,1.3,9.9"; size: "0.6,0.5,0.6"; sides: 6; color: Theme.flowers[1] }
    }
    Repeated {
        turn: 25; count: 4; turnStep: 90
        Tree { at: "0,0.7,8.5"; scale: 0.55; tone: 2 }
    }
    Drum { at: "0,6,0"; turn: 22.5; radius: 7.9; height: 0.6; sides: 8; color: Theme.roofs[3] }
    Drum { at: "0,6.6,0"; turn: 22.5; radius: 7.2; height: 0.4; sides: 8; color: Theme.cloth }
}
