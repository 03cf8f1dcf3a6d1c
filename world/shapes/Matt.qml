import QtQuick
import QtQuick3D
import Fernhallow

/// The material of all solids. It computes the light for each vertex only and takes the shadows from one texture, which
/// costs a fraction of Qt's materials. It supports neither instancing nor opacity.
CustomMaterial {
    property color tint: "white"
    property vector3d sun: Theme.sunDirection
    property color sunlight: Theme.sun
    property real brightness: Theme.sunBrightness
    property color skylight: Theme.ambient
    property real lightInShade: 0.5
    property vector4d shadowArea: "0,0,1,1"
    property TextureInput shadowPicture: TextureInput {}

    shadingMode: CustomMaterial.Unshaded
    vertexShader: "MattCorners.glsl"
    fragmentShader: "MattPixels.glsl"
}
