import QtQuick
import Fernhallow

/// The decorations of the finished wonder: a golden fern on its tip, banners, and statues by the path.
Group {
    Group {
        at: "0,51,0"
        Drum { radius: 0.2; top: 0.1; height: 5; sides: 6; color: Theme.money }
        Repeated {
            count: 2; turnStep: 180
            Ball { at: "0,0.5,0"; tilt: "0,0,-62"; size: "1,3,0.4"; sides: 8; color: Theme.money }
            Ball { at: "0,1.7,0"; tilt: "0,0,-54"; size: "0.9,2.5,0.4"; sides: 8; color: Theme.money }
            Ball { at: "0,2.9,0"; tilt: "0,0,-44"; size: "0.75,1.9,0.4"; sides: 8; color: Theme.money }
        }
        Ball { at: "0,4,0"; size: "0.75,1.9,0.4"; sides: 8; color: Theme.money }
    }
    Repeated {
        turn: 45; count: 4; turnStep: 90
        Box { at: "0,19.6,4.5"; size: "1.6,5.4,0.2"; color: Theme.roofs[0] }
        Drum { at: "0,22.6,4.55"; tilt: "90,0,0"; radius: 0.5; height: 0.15; sides: 8; color: Theme.money }
    }
    Statue { at: "-21,0,16"; scale: 0.9 }
    Statue { at: "20.4,0,16"; scale: 0.9 }
}
