import QtQuick
import QtQuick.Window
import QtQuick3D
import Fernhallow

/// The 3D view of the world, with one sun, and with effects that suit the device. The camera looks at `target` from
/// `distance`.
Item {
    id: world

    default property alias nodes: content.data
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
    readonly property Node camera: keeper.view.camera
    /// The part of the ground that gets shadows, as x and z.
    property rect shadowLimit: Qt.rect(-120, -85, 240, 170)

    /// Whether the last picture is shown in place of the view. It stays until the view has been drawn again.
    property bool kept: covered

    onCoveredChanged: covered ? kept = true : redrawn.restart()

    // Disabled, for the game finds the object under the pointer by itself. Qt would search all models in every frame.
    enabled: false

    resources: [
        ViewKeeper { id: keeper },
        FrameAnimation { id: redrawn; onTriggered: if (currentFrame > 2) { stop(); world.kept = world.covered } },
        Timer {
            running: !world.covered && ![Window.Hidden, Window.Minimized].includes(world.Window.visibility)
            interval: 250
            repeat: true
            triggeredOnStart: true
            onTriggered: map.check()
        },
        Node {
            id: content

            parent: keeper.view.scene

            Texture {
                id: shadows

                readonly property vector4d area: Qt.vector4d(map.area.x, map.area.y, map.area.width, map.area.height)

                tilingModeHorizontal: Texture.ClampToEdge
                tilingModeVertical: Texture.ClampToEdge
                textureData: ShadowMap {
                    id: map

                    scene: content
                    sun: Theme.sunDirection
                    limit: world.shadowLimit
                    offered: shadows
                }
            }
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
                children: [keeper.view]
            }
            SmoothEdges { anchors.fill: parent; source: keeper.view; visible: world.filtered }
        },
        Loader {
            anchors.fill: parent
            active: world.kept
            sourceComponent: ShaderEffectSource {
                sourceItem: picture
                hideSource: world.covered
                live: false
                smooth: false
                onHideSourceChanged: scheduleUpdate()
                onWidthChanged: scheduleUpdate()
                onHeightChanged: scheduleUpdate()
            }
        }
    ]
}
