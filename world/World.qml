import QtQuick
import QtQuick.Window
import QtQuick3D
import Fernhallow

/// The 3D view of the world, with one sun, and with effects that suit the device. The camera looks at `target` from
/// `distance`.
Item {
    id: world

    default property alias nodes: view.data
    /// Phones need no anti-aliasing, for their pixels are too small to be seen.
    readonly property bool smoothed: !["android", "ios"].includes(Qt.platform.os)
    /// Multisampling looks best, but takes 30 MB for a small window, so it is used only with a graphics card.
    property bool multisampled: smoothed && (Window.window?.hasGraphicsCard ?? false)
    readonly property bool filtered: smoothed && !multisampled
    /// Whether a screen covers the view. The last picture then stays, and nothing is drawn.
    property bool covered: false
    property color sky: Theme.ground
    property vector3d target
    property real distance: 80
    property real slant: 48
    /// The part of the ground that gets shadows, as x and z.
    property rect shadowLimit: Qt.rect(-120, -85, 240, 170)

    // Disabled, for the game finds the object under the pointer by itself. Qt would search all models in every frame.
    enabled: false

    resources: [
        LastPicture {},
        Timer {
            running: !world.covered && ![Window.Hidden, Window.Minimized].includes(world.Window.visibility)
            interval: 250
            repeat: true
            triggeredOnStart: true
            onTriggered: map.check()
        }
    ]
    children: [
        Item {
            id: picture

            anchors.fill: parent

            // Qt draws a view only while it is visible. When the filter shows the picture, one visible pixel of the
            // view is enough.
            Item {
                width: world.filtered ? 1 : world.width
                height: world.filtered ? 1 : world.height
                clip: world.filtered

                View3D {
                    id: view

                    width: world.width
                    height: world.height
                    smooth: !world.filtered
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
                    Texture {
                        id: shadows

                        readonly property vector4d area: Qt.vector4d(map.area.x, map.area.y, map.area.width, map.area.height)

                        tilingModeHorizontal: Texture.ClampToEdge
                        tilingModeVertical: Texture.ClampToEdge
                        textureData: ShadowMap {
                            id: map

                            scene: view.scene
                            sun: Theme.sunDirection
                            limit: world.shadowLimit
                            offered: shadows
                        }
                    }
                }
            }
            SmoothEdges { anchors.fill: parent; source: view; visible: world.filtered }
        },
        Loader {
            anchors.fill: parent
            active: world.covered
            sourceComponent: ShaderEffectSource {
                sourceItem: picture
                hideSource: true
                live: false
                smooth: false
                onWidthChanged: scheduleUpdate()
                onHeightChanged: scheduleUpdate()
            }
        }
    ]
}
