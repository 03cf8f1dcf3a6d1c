import QtQuick

/// Follows a curve over and over, or once. Its kinds make of `factor` what a material shows.
QtObject {
    id: animator

    enum Type { Loop, Ping, Once }

    /// Milliseconds from one end of the curve to the other.
    property int duration: 1000
    property int type: MaterialAnimator.Ping
    /// So that neighbours don't move in step.
    property bool startRandom: true
    /// From 0 to 1, and what it gives as well.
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
