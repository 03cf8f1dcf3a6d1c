import QtQuick
import Fernhallow

/// Leaves and a flower that float on the water.
Group {
    Repeated {
        at: "0,0.12,0"; count: 3; step: "1.5,0,0.5"; turnStep: 70
        Drum { radius: 0.75; height: 0.06; sides: 9; color: Theme.leaves[0] }
        Drum { at: "0.9,0,-0.9"; radius: 0.5; height: 0.06; sides: 8; color: Theme.leaves[1] }
    }
    Ball { at: "0.1,0.15,0"; size: "0.6,0.4,0.6"; sides: 7; color: Theme.flowers[2] }
    Ball { at: "0.1,0.4,0"; size: "0.26,0.2,0.26"; sides: 6; color: Theme.flowers[1] }
}
