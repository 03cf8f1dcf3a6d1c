import QtQuick
import QtQuick3D
import Fernhallow

/// The soft shadow of a moving person or animal, for moving solids are not in the ShadowMap. It lies at the origin of
/// its parent.
Model {
    id: shade

    property real height: 1.4
    property real girth: 0.7

    castsShadows: false
    receivesShadows: false
    source: "#Rectangle"
    materials: CustomMaterial {
        readonly property vector3d sun: Theme.sunDirection
        readonly property real height: shade.height
        readonly property real girth: shade.girth

        shadingMode: CustomMaterial.Unshaded
        cullMode: CustomMaterial.NoCulling
        // The colour of the ground is multiplied by that of the shadow.
        sourceBlend: CustomMaterial.Zero
        destinationBlend: CustomMaterial.SrcColor
        vertexShader: "ShadeCorners.glsl"
        fragmentShader: "ShadePixels.glsl"
    }
}
