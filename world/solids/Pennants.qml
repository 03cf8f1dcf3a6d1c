import QtQuick
import Fernhallow

/// Pennants on a line between two poles, along x.
Group {
    id: line

    property real length: 10
    property real height: 4
    property color cloth: Theme.roofs[0]
    readonly property int count: length / 1.3

    Repeated {
        at: Qt.vector3d(-line.length / 2, 0, 0); count: 2; step: Qt.vector3d(line.length, 0, 0)
        Drum { radius: 0.13; height: line.height; sides: 6; color: Theme.beam }
        Ball { at: Qt.vector3d(0, line.height - 0.1, 0); size: "0.4,0.4,0.4"; sides: 6; color: Theme.money }
    }
    Box { at: Qt.vector3d(0, line.height - 0.35, 0); size: Qt.vector3d(line.length, 0.08, 0.08); bevel: 0.01; color: Theme.cloth }
    Repeated {
        at: Qt.vector3d(-line.length / 2 + 0.8, line.height - 0.35, 0)
        count: Math.ceil(line.count / 2); step: "2.6,0,0"
        Gable { tilt: "180,90,0"; size: "0.08,1,0.9"; color: line.cloth }
    }
    Repeated {
        at: Qt.vector3d(-line.length / 2 + 2.1, line.height - 0.35, 0)
        count: Math.floor(line.count / 2); step: "2.6,0,0"
        Gable { tilt: "180,90,0"; size: "0.08,1,0.9"; color: Theme.cloth }
    }
}
