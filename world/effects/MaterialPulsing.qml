import QtQuick

/// A colour that swells from `startValue` to `endValue`, for the `paint` of a solid.
QtObject {
    id: pulse

    enum Type { Loop, Ping, Once }

    property color startValue
    property color endValue
    /// Milliseconds from the one to the other.
    property int duration: 1000
    property int type: MaterialPulsing.Ping
    /// So that neighbours don't pulse in step.
    property bool startRandom: true
    property alias running: clock.running

    readonly property real head: startRandom && type !== MaterialPulsing.Once ? 2 * Math.random() : 0
    property real time: 0
    readonly property real factor: [(time + head) % 1, Math.abs((time + head + 1) % 2 - 1), Math.min(time, 1)][type]
    readonly property color value: Qt.tint(startValue, Qt.alpha(endValue, factor * factor * (3 - 2 * factor)))

    NumberAnimation on time {
        id: clock

        from: 0
        to: 2
        duration: 2 * pulse.duration
        loops: pulse.type === MaterialPulsing.Once ? 1 : Animation.Infinite
    }
}
