import QtQuick
import Fernhallow

Group {
    Drum { tilt: "0,0,-9"; radius: 0.42; top: 0.3; height: 3.4; sides: 7; color: Theme.plank }
    Drum { at: "0.5,3.2,0"; tilt: "0,0,-18"; radius: 0.32; top: 0.24; height: 3.2; sides: 7; color: Theme.plank }
    Group {
        at: "1.5,6.2,0"
        Repeated {
            count: 7; turnStep: 360 / 7
            Ball { at: "1.5,-0.5,0"; tilt: "0,0,-22"; size: "3.6,0.35,1.1"; sides: 7; color: Theme.leaves[0] }
        }
        Repeated {
            turn: 25; count: 5; turnStep: 72
            Ball { at: "1.1,0,0"; tilt: "0,0,14"; size: "2.6,0.35,0.9"; sides: 7; color: Theme.pines[2] }
        }
        Repeated {
            count: 3; turnStep: 120
            Ball { at: "0.4,-0.6,0"; size: "0.6,0.6,0.6"; sides: 6; color: Theme.beam }
        }
    }
}
