import QtQuick
import QtQuick.Window
import QtQuick3D
import Fernhallow

/// The view into the world: one warm sun, and as much finery as the device can take. It looks at `target` from
/// `distance`.
Item {
    id: world

    default property alias nodes: view.data
    /// The pixels of a phone are too small to make stairs.
    readonly property bool smoothed: !["android", "ios"].includes(Qt.platform.os)
    /// The finest way to smooth edges. It takes 30 MB for a small window, which only a graphics card has to spare.
    property bool multisampled: smoothed && (Window.window?.hasGraphicsCard ?? false)
    property color sky: Theme.ground
    property vector3d target
    property real distance: 80
    property real slant: 48

    // The game picks by itself. Qt would search all models for the pointer, in every frame.
    enabled: false

    children: [
        View3D {
            id: view

            anchors.fill: parent
            environment: SceneEnvironment {
                backgroundMode: world.sky.a < 1 ? SceneEnvironment.Transparent : SceneEnvironment.Color
                clearColor: world.sky
                antialiasingMode: world.multisampled ? SceneEnvironment.MSAA : SceneEnvironment.NoAA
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
                // From the side, so that no house hides its own shadow, and yet on the walls that the player sees
                eulerRotation: Qt.vector3d(-46, -50, 0)
                color: Theme.sun
                ambientColor: Theme.ambient
                brightness: 1.12
                castsShadow: true
                // The ground must cast shadows, too, or the blur takes those of small things away
                shadowFactor: 150
                shadowBias: 0.0012
                shadowMapQuality: Light.ShadowMapQualityMedium
                shadowFilter: 14
            }
        },
        SmoothEdges { anchors.fill: parent; source: view; visible: world.smoothed && !world.multisampled }
    ]
}
