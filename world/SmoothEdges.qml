import QtQuick
import QtQuick.Window

/// Shows the picture of a world once more, without the stairs in its edges. Thin things come out a little rougher than
/// with four samples for every pixel, but it needs no memory. Its source should not be `smooth`: single pixels are
/// read several times as fast.
ShaderEffect {
    required property Item source
    readonly property size pixel: Qt.size(1 / width / Screen.devicePixelRatio, 1 / height / Screen.devicePixelRatio)
    readonly property real upsideDown: GraphicsInfo.api === GraphicsInfo.OpenGL ? 1 : 0

    blending: false
    fragmentShader: "SmoothEdges.frag.qsb"
}
