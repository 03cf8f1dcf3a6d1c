import QtQuick

/// An angle that grows by `speed` degrees a second.
FrameAnimation {
    property real speed: 40
    property real angle: 0

    running: speed !== 0
    onTriggered: angle = (angle + speed * frameTime) % 360
}
