import QtQuick
import QtQuick3D
import Fernhallow

/// A duck with her young, to and fro on the water.
Solid {
    id: ducks

    required property var modelData

    readonly property real stretch: 7

    castsShadows: false
    receivesShadows: false
    position: Qt.vector3d(modelData[0], 0.12, modelData[1])
    parts: [
        Duck { scale: 1.2 },
        Duck { at: "-1.9,0,0.3"; scale: 0.6 }, Duck { at: "-2.9,0,-0.3"; scale: 0.6 }, Duck { at: "-3.9,0,0.2"; scale: 0.55 }
    ]

    SequentialAnimation {
        running: true
        loops: Animation.Infinite

        NumberAnimation { target: ducks; property: "x"; to: ducks.modelData[0] + ducks.stretch; duration: 9000; easing.type: Easing.InOutSine }
        NumberAnimation { target: ducks; property: "eulerRotation.y"; to: 180; duration: 1400; easing.type: Easing.InOutSine }
        NumberAnimation { target: ducks; property: "x"; to: ducks.modelData[0]; duration: 9000; easing.type: Easing.InOutSine }
        NumberAnimation { target: ducks; property: "eulerRotation.y"; to: 360; duration: 1400; easing.type: Easing.InOutSine }
        PropertyAction { target: ducks; property: "eulerRotation.y"; value: 0 }
    }
}
