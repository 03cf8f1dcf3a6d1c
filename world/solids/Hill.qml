import QtQuick
import Fernhallow

/// A hill on the horizon.
Group {
    id: hill

    property real height: 18

    Ball {
        at: Qt.vector3d(0, -hill.height, 0)
        size: Qt.vector3d(hill.height * 5, hill.height * 2, hill.height * 2.6); sides: 18
        color: Theme.patches[0]
    }
    Ball {
        at: Qt.vector3d(hill.height * 1.6, -hill.height * 0.8, hill.height * 0.3)
        size: Qt.vector3d(hill.height * 3.4, hill.height * 1.4, hill.height * 2); sides: 16
        color: Theme.patches[1]
    }
}
