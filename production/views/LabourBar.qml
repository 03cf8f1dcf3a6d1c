import QtQuick
import Fernhallow

/// The progress of the selected producer to its next tick. Sparks fly while the player taps, more with faster tapping.
FillBar {
    id: bar

    property real phase: 0

    eases: false
    value: labour.fillAmount
    tint: Qt.lighter(Theme.money, 1 + 0.12 * labour.tapFactor)

    NumberAnimation on phase { running: labour.emission > 0; from: 0; to: 1; duration: 600; loops: Animation.Infinite }

    LabourBarViewModel { id: labour }
    Item {
        width: parent.width * labour.fillAmount
        visible: labour.emission > 0

        Repeater {
            id: sparks

            model: parent.visible ? 12 : 0

            Icon {
                required property int index
                readonly property real age: (bar.phase + index * 0.37) % 1

                x: parent.width * ((0.9 + index * 0.618) % 1) + (index % 3 - 1) * 12 * age - size / 2
                y: -30 * age
                name: "spark"
                size: 18
                scale: index < labour.emission * sparks.count ? 1 - age * age : 0
            }
        }
    }
}
