import QtQuick
import Fernhallow

/// The pay of the town's producers, as numbers that rise from their buildings.
Item {
    id: outputs

    /// The lower edge of the counters, under which no number may rise.
    property real ceiling: 0

    ProducersOfOpenTown { id: producers }

    Repeater {
        model: producers.names

        Item {
            id: anchorage

            required property string modelData

            TickOutputViewModel { id: tick; producer: anchorage.modelData; onPlay: rise.restart() }
            OverlayUIToScreenPosition { key: anchorage.modelData }

            Column {
                id: label

                property real ascent: 0

                visible: anchorage.y > 0
                y: Math.max(ascent, outputs.ceiling - anchorage.y)
                // The number rises beside the upgrade arrow, which stands over the middle of the building
                x: 24
                opacity: 0

                GainText { anchors.horizontalCenter: parent.horizontalCenter; text: "+" + tick.money }
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    spacing: 4

                    Icon { name: "glory"; size: 22 }
                    GainText { text: tick.glory; font.pixelSize: 20 }
                }
            }
            ParallelAnimation {
                id: rise

                NumberAnimation { target: label; property: "ascent"; from: -40; to: -130; duration: 1500; easing.type: Easing.OutCubic }
                SequentialAnimation {
                    NumberAnimation { target: label; property: "opacity"; from: 0; to: 1; duration: 150 }
                    PauseAnimation { duration: 850 }
                    NumberAnimation { target: label; property: "opacity"; to: 0; duration: 500 }
                }
            }
        }
    }
}
