import QtQuick

/// Animates `factor` along a curve, endlessly or once. Derived types compute a property of a material from it.
QtObject {
    id: animator

    enum Type { Loop, Ping, Once }

    /// Milliseconds from one end of the curve to the other.
    property int duration: 1000
    property int type: MaterialAnimator.Ping
    /// Whether to start at a random moment, so that neighbours don't move in step.
    property bool startRandom: true
    /// The curve, from 0 to 1 in both directions.
    property var curve: share => share * share * (3 - 2 * share)
    property alias running: clock.running

    readonly property real head: startRandom && type !== MaterialAnimator.Once ? 2 * Math.random() : 0
    property real time: 0
    readonly property real factor: curve([(time + head) % 1, Math.abs((time + head + 1) % 2 - 1), Math.min(time, 1)][type])

    NumberAnimation on time {
        id: clock

        from: 0
        to: 2
        duration: 2 * animator.duration
        loops: animator.type === MaterialAnimator.Once ? 1 : Animation.Infinite
    }
}
