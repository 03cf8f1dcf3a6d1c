import QtQuick
import Fernhallow

/// Reeds in shallow water.
Group {
    Repeated {
        count: 5; turnStep: 71
        Drum { at: "0.5,0,0"; tilt: "0,0,-7"; radius: 0.09; top: 0.05; height: 2; sides: 4; color: Theme.leaves[1] }
        Drum { at: "0.72,1.7,0"; tilt: "0,0,-7"; radius: 0.15; height: 0.6; sides: 6; color: Theme.beam }
        Drum { at: "0.9,0,0.3"; tilt: "0,0,-18"; radius: 0.12; top: 0; height: 1.4; sides: 4; color: Theme.leaves[0] }
    }
}
