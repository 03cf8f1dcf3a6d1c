import QtQuick
import QtQuick3D
import Fernhallow

/// A round sign that floats above a building. Its light rim sets it off from meadow and wood.
Solid {
    id: sign

    property bool shown: false
    property real height: 12
    property color tint
    property alias emblem: emblem.parts

    castsShadows: false
    receivesShadows: false
    visible: scale.x > 0.01
    scale: shown ? Qt.vector3d(1.3, 1.3, 1.3) : Qt.vector3d(0, 0, 0)
    // The sign leans back to face the camera, which looks down at it
    eulerRotation.x: -35
    parts: Group {
        at: "0,1.5,0"

        Drum { tilt: "90,0,0"; radius: 1.5; height: 0.2; sides: 20; color: Theme.cloth }
        Drum { tilt: "90,0,0"; radius: 1.24; height: 0.26; sides: 20; color: sign.tint }
        Group { id: emblem; at: "0,0,0.3" }
    }

    Behavior on scale { Vector3dAnimation { duration: Theme.calm; easing.type: Easing.OutBack } }

    NumberAnimation on y {
        running: sign.shown
        loops: Animation.Infinite
        from: sign.height
        to: sign.height + 0.9
        duration: 1400
        easing.type: Easing.SineCurve
    }
}
