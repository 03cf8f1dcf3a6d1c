import QtQuick
import QtQuick.Particles
import Fernhallow

/// How soon the selected producer is done. Sparks fly while the player helps.
FillBar {
    id: bar

    eases: false
    value: labour.fillAmount
    tint: Qt.lighter(Theme.money, 1 + 0.12 * labour.tapFactor)

    LabourBarViewModel { id: labour }
    ParticleSystem {
        anchors.fill: parent
        running: labour.emission > 0

        ItemParticle {
            delegate: Rectangle { width: 6; height: 6; radius: 3; color: "#fff4c4" }
            fade: true
        }
        Emitter {
            width: parent.width * labour.fillAmount
            height: parent.height
            emitRate: 60 * labour.emission
            lifeSpan: 500
            velocity: AngleDirection { angle: -90; angleVariation: 50; magnitude: 40; magnitudeVariation: 30 }
        }
    }
}
