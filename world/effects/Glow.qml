import QtQuick
import Fernhallow

/// White parts that glow: a fire, a brew, a lamp.
Solid {
    id: glow

    property alias dim: pulse.startValue
    property alias bright: pulse.endValue
    property alias duration: pulse.duration

    castsShadows: false
    receivesShadows: false
    paint: pulse.value

    MaterialPulsing { id: pulse; running: glow.visible }
}
