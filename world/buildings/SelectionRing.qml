import QtQuick
import QtQuick3D
import Fernhallow

/// Glows on the ground around the selected building, and opens as it appears.
Model {
    id: ring

    property real radius: 8
    property bool shown: false
    property real opening: 1
    /// The scale of Qt's rectangle, which is 100 units large.
    readonly property real size: radius / 40 * opening

    castsShadows: false
    receivesShadows: false
    visible: shown
    y: 0.18
    eulerRotation.x: -90
    scale: Qt.vector3d(size, size, 1)
    source: "#Rectangle"
    materials: CustomMaterial {
        property color tint: Theme.cloth

        shadingMode: CustomMaterial.Unshaded
        sourceBlend: CustomMaterial.One
        destinationBlend: CustomMaterial.OneMinusSrcAlpha
        vertexShader: "RingCorners.glsl"
        fragmentShader: "RingPixels.glsl"
    }

    NumberAnimation on opening { running: ring.shown; from: 0.6; to: 1; duration: Theme.calm; easing.type: Easing.OutBack }
}
