import QtQuick
import Fernhallow

/// A mountain of bare rock, with snow on its top or with fire in it.
Group {
    id: peak

    property real height: 30
    property bool snowy: true
    property bool fiery: false

    readonly property color rock: Qt.darker(Theme.stone, 1.06)

    Drum {
        radius: peak.height * 0.95; top: peak.height * (peak.fiery ? 0.24 : 0.05); height: peak.height; sides: 9
        color: peak.rock
    }
    Drum {
        at: Qt.vector3d(0, peak.height * 0.66, 0); turn: 8; visible: peak.snowy
        radius: peak.height * 0.4; top: peak.height * 0.04; height: peak.height * 0.36; sides: 9; color: Theme.cloth
    }
    Drum {
        at: Qt.vector3d(0, peak.height * 0.94, 0); visible: peak.fiery
        radius: peak.height * 0.2; height: peak.height * 0.065; sides: 9; color: Theme.roofs[0]
    }
    Drum {
        at: Qt.vector3d(-peak.height * 0.75, 0, peak.height * 0.2); turn: 20
        radius: peak.height * 0.55; top: peak.height * 0.06; height: peak.height * 0.52; sides: 7
        color: Qt.lighter(peak.rock, 1.07)
    }
    Drum {
        at: Qt.vector3d(peak.height * 0.7, 0, peak.height * 0.3); turn: 50
        radius: peak.height * 0.5; top: peak.height * 0.08; height: peak.height * 0.4; sides: 7
        color: Qt.darker(peak.rock, 1.07)
    }
}
