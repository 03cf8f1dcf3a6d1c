import QtQuick
import Fernhallow

/// The animation of retraining: hats fly up and fall down again.
Item {
    id: effect

    anchors.fill: parent

    OneTimeUIAnimation { timeTillDestruct: 2 }

    Repeater {
        model: 14

        Icon {
            id: hat

            required property int index
            readonly property real side: (index % 7 - 3) / 3.5

            x: effect.width / 2 + side * Math.min(effect.width, 700) / 2 - size / 2
            y: effect.height
            name: "hat"
            size: 44 + index * 5 % 3 * 12

            SequentialAnimation {
                running: true

                PauseAnimation { duration: hat.index * 37 % 14 * 30 }
                ParallelAnimation {
                    NumberAnimation {
                        target: hat
                        property: "rotation"
                        to: hat.side * 360
                        duration: 1500
                    }
                    SequentialAnimation {
                        NumberAnimation {
                            target: hat
                            property: "y"
                            to: effect.height * (0.15 + 0.2 * (hat.index % 3))
                            duration: 700
                            easing.type: Easing.OutQuad
                        }
                        NumberAnimation {
                            target: hat
                            property: "y"
                            to: effect.height + hat.size
                            duration: 800
                            easing.type: Easing.InQuad
                        }
                    }
                }
            }
        }
    }
}
