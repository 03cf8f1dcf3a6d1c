import QtQuick
import Fernhallow

/// Particles burst out, hover and fade where something was claimed. Nobody is told when they are gone.
Item {
    UIParticleAnimation { id: flight; onBegun: end.restart() }

    Repeater {
        model: flight.amount

        Icon {
            id: particle

            required property int index
            readonly property real turn: index * 2.4
            property real reach: 0

            name: flight.particle
            size: 44
            x: flight.from.x + reach * Math.cos(turn) - size / 2
            y: flight.from.y + reach * Math.sin(turn) - size / 2

            SequentialAnimation {
                running: true

                ParallelAnimation {
                    NumberAnimation { target: particle; property: "reach"; to: 60 + 14 * (particle.index % 4); duration: 500; easing.type: Easing.OutBack }
                    NumberAnimation { target: particle; property: "scale"; from: 0; to: 1; duration: 300; easing.type: Easing.OutBack }
                }
                PauseAnimation { duration: 1300 }
                NumberAnimation { target: particle; property: "opacity"; to: 0; duration: 500 }
            }
        }
    }
    SequentialAnimation {
        id: end

        PauseAnimation { duration: 2300 }
        ScriptAction { script: flight.vanish() }
    }
}
