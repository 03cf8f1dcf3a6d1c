import QtQuick
import Fernhallow

Group {
    Drum { radius: 1.7; top: 1.6; height: 1.4; sides: 14; color: Theme.stone }
    Drum { at: "0,1.38,0"; radius: 1.25; height: 0.06; sides: 14; color: Theme.water }
    Repeated {
        at: "-1.45,0,0"; count: 2; step: "2.9,0,0"
        Box { size: "0.3,3.4,0.3"; color: Theme.beam }
    }
    Drum { at: "-1.4,2.5,0"; tilt: "0,0,-90"; radius: 0.14; height: 2.8; sides: 6; color: Theme.beam }
    Drum { at: "0.2,1.7,0"; radius: 0.28; top: 0.34; height: 0.5; sides: 8; color: Qt.darker(Theme.beam, 1.2) }
    Roof { at: "0,3,0"; size: "4,1.2,3"; rows: 2; color: Theme.roofs[0] }
}
