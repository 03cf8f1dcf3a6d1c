import QtQuick
import Fernhallow

/// Particles burst out, pause, and fly one after the other into their target while they shrink. With no lifetime of
/// their own they don't gather before they leave.
Item {
    id: place

    readonly property int burst: 250
    readonly property int pause: flight.particleLifetime * 900
    readonly property int way: 700
    readonly property int interval: 100

    UIParticleAnimation { id: flight; onBegun: end.restart() }

    Repeater {
        model: flight.amount

        Icon {
            id: particle

            required property int index
            property real out: 0
            property real home: 0
            readonly property real turn: index * 2.4
            readonly property real reach: (place.pause ? 30 : 16) + 8 * (index % 4)
            readonly property real startX: flight.from.x + reach * out * Math.cos(turn)
            readonly property real startY: flight.from.y + reach * out * Math.sin(turn)

            name: flight.particle
            size: 38
            scale: 0
            x: startX + (flight.to.x - startX) * home - size / 2
            y: startY + (flight.to.y - startY) * home - size / 2

            SequentialAnimation {
                running: true

                PauseAnimation { duration: place.pause ? 0 : place.interval * particle.index }
                ParallelAnimation {
                    NumberAnimation { target: particle; property: "out"; to: 1; duration: place.burst; easing.type: Easing.OutBack }
                    NumberAnimation { target: particle; property: "scale"; to: 1; duration: place.burst; easing.type: Easing.OutBack }
                }
                PauseAnimation { duration: place.pause ? place.pause + place.interval * particle.index : 0 }
                ParallelAnimation {
                    NumberAnimation { target: particle; property: "home"; to: 1; duration: place.way; easing.type: Easing.InQuad }
                    NumberAnimation { target: particle; property: "scale"; to: 0.4; duration: place.way; easing.type: Easing.InQuad }
                }
                PropertyAction { target: particle; property: "visible"; value: false }
            }
        }
    }
    SequentialAnimation {
        id: end

        PauseAnimation { duration: place.burst + place.pause + place.way + place.interval * (flight.amount - 1) }
        ScriptAction { script: flight.finish() }
    }
}
