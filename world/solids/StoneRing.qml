import QtQuick
import Fernhallow

/// A prehistoric ring of standing stones.
Group {
    Slab { at: "0,0.05,0"; points: [-5, -2, 0, -5.4, 5, -2, 5, 3, 0, 5.4, -5, 3]; color: Theme.patches[1] }
    Repeated {
        count: 7; turnStep: 360 / 7
        Box { at: "4.4,-0.2,0"; turn: 8; tilt: "0,0,4"; size: "1,3.6,1.7"; taper: 0.72; bevel: 0.2; color: Theme.stone }
    }
    Repeated {
        at: "0,3.1,0"; count: 2; turnStep: 360 / 7 * 3
        Box { at: "3.9,0,-1.9"; turn: 64; size: "4.9,0.8,1.4"; bevel: 0.16; color: Qt.darker(Theme.stone, 1.08) }
    }
    Box { size: "1.9,0.9,1.2"; taper: 0.85; color: Qt.lighter(Theme.stone, 1.06) }
}
