import QtQuick
import QtQuick3D
import Fernhallow

/// The paint of everything solid. It works out the light for corners only and looks shadows up in one picture, which
/// costs a fraction of Qt's materials. It serves neither instancing nor opacity.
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
