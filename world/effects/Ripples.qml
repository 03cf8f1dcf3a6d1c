import QtQuick
import QtQuick3D
import Fernhallow

/// Streaks of light on water. They drift along, fade and come again, half of them at a time,
/// so that the water flows.
Repeater3D {
    id: ripples

    required property var things

    function halfOf(thing, half) {
        return Object.assign({}, thing, { color: "white", places: thing.places.filter((_, i) => i % 2 === half) });
    }

    model: things.length ? 2 : 0

    Solid {
        id: half

        required property int index

        x: 1.8 * ((light.time + index) % 2 / 2 - 0.5)
        castsShadows: false
        receivesShadows: false
        paint: light.value
        parts: Assembly { things: ripples.things.map(thing => ripples.halfOf(thing, half.index)) }

        MaterialPulsing {
            id: light

            startValue: half.index ? Theme.glitter : Theme.water
            endValue: half.index ? Theme.water : Theme.glitter
            duration: 1900
            startRandom: false
        }
    }
}
