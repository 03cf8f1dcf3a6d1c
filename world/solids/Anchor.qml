import QtQuick
import Fernhallow

/// A ship's anchor on a plinth.
Group {
    Drum { radius: 2.2; top: 2; height: 0.7; sides: 12; color: Theme.stone }
    Group {
        at: "0,0.6,0"; tilt: "0,0,10"
        Drum { radius: 0.28; height: 4.4; sides: 8; color: Theme.iron }
        Box { at: "0,3.3,0"; size: "2.4,0.4,0.4"; color: Theme.beam }
        Drum { at: "0,4.9,-0.15"; tilt: "90,0,0"; radius: 0.7; height: 0.3; sides: 12; color: Theme.iron }
        Drum { at: "0,4.9,-0.17"; tilt: "90,0,0"; radius: 0.4; height: 0.34; sides: 10; color: Theme.cloth }
        Box { at: "0.85,0.1,0"; tilt: "0,0,34"; size: "2.2,0.5,0.5"; color: Theme.iron }
        Box { at: "-0.85,0.1,0"; tilt: "0,0,-34"; size: "2.2,0.5,0.5"; color: Theme.iron }
        Drum { at: "1.8,0.5,0"; tilt: "0,0,-12"; radius: 0.6; top: 0; height: 1.3; sides: 4; color: Theme.iron }
        Drum { at: "-1.8,0.5,0"; tilt: "0,0,12"; radius: 0.6; top: 0; height: 1.3; sides: 4; color: Theme.iron }
    }
}
