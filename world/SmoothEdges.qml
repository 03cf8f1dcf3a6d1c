import QtQuick
import QtQuick.Window

/// Shows the picture of a world with smoothed edges. Thin things look a little rougher than with multisampling, but the
/// filter needs no memory. Its source should not be `smooth`, for unfiltered pixels are read several times as fast.
ShaderEffect {
    required property Item source
    readonly property size pixel: Qt.size(1 / width / Screen.devicePixelRatio, 1 / height / Screen.devicePixelRatio)
    readonly property real upsideDown: GraphicsInfo.api === GraphicsInfo.OpenGL ? 1 : 0

    blending: false
    fragmentShader: "SmoothEdges.frag.qsb"
}
