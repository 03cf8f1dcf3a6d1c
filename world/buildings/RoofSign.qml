import QtQuick
import QtQuick3D
import Fernhallow

/// A small sign that floats above a building.
Solid {
    id: sign

    property bool shown: false
    property real height: 12
    property real lift: 0

    castsShadows: false
    receivesShadows: false
    visible: scale.x > 0.01
    scale: shown ? Qt.vector3d(1.3, 1.3, 1.3) : Qt.vector3d(0, 0, 0)
    // It leans back, to face who looks down at it
    eulerRotation.x: -35
    y: height + lift

    Behavior on scale { Vector3dAnimation { duration: Theme.calm; easing.type: Easing.OutBack } }

    SequentialAnimation on lift {
        running: sign.shown
        loops: Animation.Infinite
        NumberAnimation { from: 0; to: 0.9; duration: 700; easing.type: Easing.InOutSine }
        NumberAnimation { from: 0.9; to: 0; duration: 700; easing.type: Easing.InOutSine }
    }
}
