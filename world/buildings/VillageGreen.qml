import QtQuick
import Fernhallow

/// The old tree where the town hall will stand.
Solid {
    parts: [
        Slab { at: "0,0.06,0"; points: [-5.6, -2.4, 0, -4, 5.4, -2.6, 6, 1.6, 0, 4.2, -5.4, 2.8]; color: Theme.patches[1] },
        Drum { at: "0,0,-1"; radius: 1.1; top: 0.7; height: 4.4; sides: 9; color: Theme.beam },
        Drum { at: "0.4,2.8,-1"; tilt: "0,0,-42"; radius: 0.4; top: 0.25; height: 2.6; sides: 7; color: Theme.beam },
        Ball { at: "0,3.2,-1"; size: "7.4,5.8,6.6"; sides: 14; color: Theme.leaves[1] },
        Ball { at: "2.5,3.6,-0.4"; size: "4.4,3.8,4.2"; sides: 12; color: Theme.leaves[0] },
        Ball { at: "-2.6,3.9,-0.6"; size: "4.2,3.8,4"; sides: 12; color: Qt.lighter(Theme.leaves[0], 1.06) },
        Ball { at: "0.4,6.2,-1.2"; size: "4.2,3.4,4"; sides: 12; color: Qt.lighter(Theme.leaves[0], 1.12) },
        // A bench goes round the trunk
        Repeated {
            at: "0,0,-1"; count: 8; turnStep: 45
            Box { at: "0,0.62,1.75"; size: "1.5,0.16,0.7"; bevel: 0.04; color: Theme.plank }
            Box { at: "0,0,1.75"; size: "0.2,0.65,0.5"; bevel: 0.03; color: Theme.beam }
        },
        Repeated {
            at: "-4.8,0,2.6"; count: 2; step: "9.6,0,0"
            Lantern {}
        },
        Meadow { width: 11; depth: 6; tufts: 10; flowers: 12; seed: 4 }
    ]
}
