import QtQuick
import QtQuick3D
import Fernhallow

/// The view into the world: one warm sun, and as much finery as the device can take. Without a camera of its own it
/// looks at `target` from `distance`.
View3D {
    id: world

    /// 0 is plain, 1 has shadows, 2 has smooth edges as well.
    property int quality: ["android", "ios"].includes(Qt.platform.os) ? 1 : 2
    property color sky: Theme.ground
    property vector3d target
    property real distance: 80
    property real slant: 48

    environment: SceneEnvironment {
        backgroundMode: world.sky.a < 1 ? SceneEnvironment.Transparent : SceneEnvironment.Color
        clearColor: world.sky
        antialiasingMode: world.quality > 1 ? SceneEnvironment.MSAA : SceneEnvironment.NoAA
        antialiasingQuality: SceneEnvironment.High
    }
    camera: camera

    Node {
        position: world.target
        eulerRotation.x: -world.slant

        PerspectiveCamera {
            id: camera

            z: world.distance
            fieldOfView: 40
            clipNear: world.distance / 5
            clipFar: world.distance * 5
        }
    }
    DirectionalLight {
        // From far at the side, so that no house hides its own shadow
        eulerRotation: Qt.vector3d(-44, -62, 0)
        color: Theme.sun
        ambientColor: Theme.ambient
        brightness: 1.12
        castsShadow: world.quality > 0
        // The ground must cast shadows, too, or the blur takes those of small things away
        shadowFactor: 150
        shadowBias: 0.0012
        shadowMapQuality: Light.ShadowMapQualityMedium
        shadowFilter: 14
    }
}
