import QtQuick
import Fernhallow

/// The particles of one flight. Derived looks set their movement.
Swarm {
    id: swarm

    property real size: 38
    /// Whether the flight ends and notifies its owner when the last particle has arrived.
    property bool arrives: true
    property int particles: flight.amount
    readonly property real lifetime: flight.particleLifetime * 1000

    turn: 2 * Math.PI * Math.random()
    from: flight.from
    to: arrives ? flight.to : flight.from

    UIParticleAnimation {
        id: flight

        onBegun: { clock.duration = swarm.durationFor(swarm.particles); clock.start() }
    }
    Repeater {
        model: flight.amount ? swarm.particles : 0

        Icon { name: flight.particle; size: swarm.size; scale: 0 }
    }
    NumberAnimation {
        id: clock

        target: swarm
        property: "time"
        to: duration
        onFinished: swarm.arrives ? flight.finish() : flight.vanish()
    }
}
