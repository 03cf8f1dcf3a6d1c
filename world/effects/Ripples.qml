import QtQuick
import QtQuick3D
import Fernhallow

/// Streaks of light that drift along on water, and so let it flow.
Model {
    id: ripples

    required property var things

    visible: things.length > 0
    castsShadows: false
    receivesShadows: false
    geometry: SolidGeometry { part: Assembly { things: ripples.things } }
    materials: CustomMaterial {
        readonly property color light: Theme.glitter
        readonly property vector2d offset: flow.offset
        readonly property TextureInput glints: TextureInput {
            texture: Texture {
                source: "../../content/pictures/glints.png"
                generateMipmaps: true
                mipFilter: Texture.Linear
            }
        }

        shadingMode: CustomMaterial.Unshaded
        sourceBlend: CustomMaterial.SrcAlpha
        destinationBlend: CustomMaterial.OneMinusSrcAlpha
        vertexShader: "RipplesCorners.glsl"
        fragmentShader: "RipplesPixels.glsl"
    }

    MaterialTextureOffset { id: flow; speed: "1,0"; duration: 14000 }
}
