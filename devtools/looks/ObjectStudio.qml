import QtQuick
import QtQuick3D
import Fernhallow

/// One object with a camera and a light of its own, for ObjectToTextureRenderer.
View3D {
    id: studio

    required property url look
    required property var lookProperties
    required property vector3d lookScale
    required property vector3d cameraPosition
    required property vector3d lightPosition
    required property vector3d focusPosition
    readonly property bool ready: subject.status === Loader3D.Ready

    environment: SceneEnvironment { backgroundMode: SceneEnvironment.Transparent }

    Loader3D {
        id: subject

        scale: studio.lookScale
        Component.onCompleted: setSource(studio.look, studio.lookProperties)
    }
    PerspectiveCamera {
        id: camera

        readonly property real distance: studio.cameraPosition.minus(studio.focusPosition).length()

        position: studio.cameraPosition
        rotation: Quaternion.lookAt(position, studio.focusPosition)
        fieldOfView: 40
        clipNear: distance / 5
        clipFar: distance * 3
    }
    DirectionalLight {
        rotation: Quaternion.lookAt(studio.lightPosition, studio.focusPosition)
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

            scene: studio.scene
            limit: Qt.rect(-camera.distance / 2, -camera.distance / 2, camera.distance, camera.distance)
            offered: shadows
        }
    }
}
