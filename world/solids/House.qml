import QtQuick
import Fernhallow

/// A dwelling, one storey or more. Its long side with the door looks at the viewer.
Group {
    id: house

    property real width: 10
    property real depth: 7
    property real walls: 4
    property real peak: depth * 0.5
    property int windows: 2
    property bool chimney: true
    property color roofColor: Theme.roofs[0]
    property color wallColor: Theme.wall

    Box { size: Qt.vector3d(house.width + 0.5, 0.8, house.depth + 0.5); color: Theme.stone }
    Box { size: Qt.vector3d(house.width, house.walls, house.depth); color: house.wallColor }
    Gable {
        at: Qt.vector3d(0, house.walls, 0)
        size: Qt.vector3d(house.width, house.peak, house.depth)
        color: house.wallColor
    }
    Roof {
        at: Qt.vector3d(0, house.walls - 0.3, 0)
        size: Qt.vector3d(house.width + 1.3, house.peak + 0.3, house.depth + 0.6)
        color: house.roofColor
    }
    // Corner posts
    Repeated {
        at: Qt.vector3d(-house.width / 2, 0, house.depth / 2)
        count: 2
        step: Qt.vector3d(house.width, 0, 0)
        Box { size: Qt.vector3d(0.55, house.walls, 0.55); color: Theme.beam }
        Box { at: Qt.vector3d(0, 0, -house.depth); size: Qt.vector3d(0.55, house.walls, 0.55); color: Theme.beam }
    }
    Door { at: Qt.vector3d(-house.width * 0.26, 0.2, house.depth / 2) }
    Repeated {
        at: Qt.vector3d(house.width * 0.05, 1.5, house.depth / 2)
        count: house.windows
        step: Qt.vector3d(house.width * 0.28, 0, 0)
        Windowpane { boxColor: house.roofColor }
    }
    Chimney {
        at: Qt.vector3d(house.width * 0.3, house.walls + house.peak * 0.3, -house.depth * 0.2)
        visible: house.chimney
    }
}
