import QtQuick
import QtQuick3D
import Fernhallow

/// The view into a world, with its camera and its sun. It outlives the world by two pictures, which take one pixel.
View3D {
    id: view

    /// Null once the world is gone.
    required property World world
    readonly property real distance: world?.distance ?? 1

    width: world?.width ?? 1
    height: world?.height ?? 1
    smooth: !world?.filtered
    environment: SceneEnvironment {
        backgroundMode: view.world?.sky.a < 1 ? SceneEnvironment.Transparent : SceneEnvironment.Color
        clearColor: view.world?.sky ?? "black"
        antialiasingMode: view.world?.multisampled ? SceneEnvironment.MSAA : SceneEnvironment.NoAA
        antialiasingQuality: SceneEnvironment.High
    }
    camera: camera

    Node {
        position: view.world?.target ?? Qt.vector3d(0, 0, 0)
        eulerRotation.x: -(view.world?.slant ?? 0)

        PerspectiveCamera {
            id: camera

            z: view.distance
            // As engine/world/Camera.h has it
            fieldOfView: Math.atan(Math.tan(Math.PI / 9) * Math.max(1, 9 / 16 * view.height / view.width)) * 360 / Math.PI
            clipNear: view.distance / 5
            clipFar: view.distance * 5
            frustumCullingEnabled: true
        }
    }
    // This light is for materials other than Matt. It points along Theme.sunDirection.
    DirectionalLight {
        eulerRotation: Qt.vector3d(-46, -50, 0)
        color: Theme.sun
        ambientColor: Theme.ambient
        brightness: Theme.sunBrightness
    }
}
