import QtQuick
import QtQuick3D
import Fernhallow

/// The view into the world: a camera that looks down at a slant, one warm sun, and as much finery as the device can take.
View3D {
    id: world

    /// What the camera looks at, from how far.
    property vector3d target
    property real distance: 62
    property real slope: 47
    property bool fine: true; property bool bare: false

    environment: SceneEnvironment {
        backgroundMode: SceneEnvironment.Color
        clearColor: Theme.ground
        antialiasingMode: world.fine ? SceneEnvironment.MSAA : SceneEnvironment.NoAA
        antialiasingQuality: SceneEnvironment.High
    }
    camera: camera

    Node {
        position: world.target
        eulerRotation.x: -world.slope

        PerspectiveCamera {
            id: camera

            z: world.distance
            fieldOfView: 40
            clipNear: world.distance / 5
            clipFar: world.distance * 5
        }
    }
    DirectionalLight {
        eulerRotation: Qt.vector3d(-46, -40, 0)
        color: Theme.sun
        ambientColor: Theme.ambient
        brightness: 1.12
        castsShadow: !world.bare
        shadowFactor: 55
        shadowBias: 0.002
        shadowMapFar: world.distance * 2.2
        shadowMapQuality: world.fine ? Light.ShadowMapQualityHigh : Light.ShadowMapQualityLow
        shadowFilter: world.fine ? 8 : 0
    }
}
