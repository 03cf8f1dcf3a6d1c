import QtQuick
import Fernhallow

/// Particles spray from the player's finger towards their target, and fade before they reach it.
Item {
    UIParticleAnimation { id: flight; onBegun: end.restart() }

    Repeater {
        model: flight.amount

        Icon {
            id: particle

            required property int index
            readonly property real spread: (index % 5 - 2) * 34
            property real way: 0

            name: flight.particle
            size: 30
            x: flight.from.x + (flight.to.x - flight.from.x + spread) * way - size / 2
            y: flight.from.y + (flight.to.y - flight.from.y) * way + spread * way * (1 - way) - size / 2
            opacity: 1 - way

            SequentialAnimation {
                running: true

                PauseAnimation { duration: 30 * particle.index }
                NumberAnimation { target: particle; property: "way"; to: 1; duration: flight.particleLifetime * 1000; easing.type: Easing.OutQuad }
            }
        }
    }
    SequentialAnimation {
        id: end

        PauseAnimation { duration: flight.particleLifetime * 1000 + 30 * flight.amount }
        ScriptAction { script: flight.finish() }
    }
}
