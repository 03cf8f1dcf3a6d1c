import QtQuick
import Fernhallow

/// A dwelling. Its long side with the door looks at the viewer.
Group {
    id: house

    property real width: 10
    property real depth: 7
    property real walls: 4
    property color roofColor: Theme.roofs[0]
    property color wallColor: Theme.wall

    readonly property real peak: depth * 0.5
    readonly property color wood: Theme.beam
    readonly property color darkWood: Qt.darker(Theme.beam, 1.5)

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
        Box { size: Qt.vector3d(0.55, house.walls, 0.55); color: house.wood }
        Box { at: Qt.vector3d(0, 0, -house.depth); size: Qt.vector3d(0.55, house.walls, 0.55); color: house.wood }
    }
    // Door
    Group {
        at: Qt.vector3d(-house.width * 0.26, 0.2, house.depth / 2)
        Box { size: "2.1,3,0.35"; color: house.wood }
        Box { size: "1.5,2.6,0.5"; color: house.darkWood }
        Box { at: "0,-0.2,0.7"; size: "2.2,0.45,1.2"; color: Theme.stone }
    }
    // Windows with flower boxes
    Repeated {
        at: Qt.vector3d(house.width * 0.05, 1.5, house.depth / 2)
        count: 2
        step: Qt.vector3d(house.width * 0.28, 0, 0)
        Box { size: "1.8,1.8,0.35"; color: house.wood }
        Box { at: "0,0.25,0"; size: "1.3,1.3,0.5"; color: "#fff0a0" }
        Box { at: "0,-0.2,0.3"; size: "1.9,0.35,0.5"; color: house.roofColor }
    }
    // Chimney
    Group {
        at: Qt.vector3d(house.width * 0.3, house.walls + house.peak * 0.3, -house.depth * 0.2)
        Box { size: "1.1,3,1.1"; color: Theme.stone }
        Box { at: "0,2.8,0"; size: "1.5,0.4,1.5"; color: Qt.darker(Theme.stone, 1.15) }
    }
}
