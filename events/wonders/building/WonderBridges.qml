import QtQuick
import Fernhallow

/// Roofed bridges from the gardens to the four towers, and a flag on each of those.
Group {
    component Span: Group {
        Box { at: "0,0,10.8"; size: "2.4,0.7,8.6"; color: Theme.stone }
        Repeated {
            at: "-0.95,0.7,7.9"; count: 4; step: "0,0,1.9"
            Box { size: "0.4,2.1,0.4"; color: Theme.cloth }
            Box { at: "1.9,0,0"; size: "0.4,2.1,0.4"; color: Theme.cloth }
        }
        Roof { at: "0,2.6,10.6"; turn: 90; size: "7.6,1.2,3"; rows: 2; color: Theme.roofs[0] }
        Box { at: "0,-2.8,14.9"; tilt: "-42,0,0"; size: "1.4,4,0.8"; color: Theme.stone }
    }

    Repeated { turn: 50; count: 2; turnStep: 180; Span {} }
    Repeated { turn: -50; count: 2; turnStep: 180; Span {} }
    Repeated {
        at: "-13.02,10.4,10.93"; count: 2; step: "26.04,0,0"
        Pennant {}
        Pennant { at: "0,0,-21.86"; cloth: Theme.money }
    }
}
