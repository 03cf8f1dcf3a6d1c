import QtQuick
import Fernhallow

Group {
    Drum { at: "-0.9,0.85,0"; tilt: "0,0,-90"; radius: 0.85; height: 1.8; sides: 11; color: Theme.crops[0] }
    Drum {
        at: "-0.95,0.85,0"; tilt: "0,0,-90"; radius: 0.5; height: 1.9; sides: 11
        color: Qt.darker(Theme.crops[0], 1.12)
    }
}
