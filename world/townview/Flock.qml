import QtQuick
import QtQuick3D
import Fernhallow

/// Gulls that circle above the town, with their shadows on the ground.
Node {
    id: flock

    readonly property real height: 20
    readonly property list<vector3d> places: [Qt.vector3d(0, 0, 38), Qt.vector3d(-3, 1, 40.5), Qt.vector3d(-3.4, -0.8, 35.6)]

    Node {
        y: flock.height
        eulerRotation.y: round.value

        Repeater3D {
            model: flock.places
            Bird {
                required property int index
                required property vector3d modelData

                position: modelData
                beat: 900 + 130 * index
            }
        }
    }
    Node {
        x: -flock.height * Theme.sunDirection.x / Theme.sunDirection.y
        z: -flock.height * Theme.sunDirection.z / Theme.sunDirection.y
        eulerRotation.y: round.value

        Repeater3D {
            model: flock.places
            Node {
                required property vector3d modelData

                x: modelData.x
                z: modelData.z

                Shade { height: 0.1 }
            }
        }
    }
    QtObject {
        id: round

        property real value

        NumberAnimation on value { from: 0; to: 360; duration: 60000; loops: Animation.Infinite }
    }
}
