import QtQuick
import Fernhallow

/// The power-ups side by side. On a phone they only have their names. The right edge is left to the notifications.
DetailsPanel {
    id: panel

    property var types: []

    readonly property bool roomy: parent.width > 640 && parent.height > 600
    readonly property real edge: 70

    anchors.horizontalCenterOffset: Math.min(0, (parent.width - width) / 2 - edge)
    width: Math.min(parent.width - edge, 22 + (roomy ? 330 : 150) * types.length)
    height: cards.height + 2 * cards.x + 4

    Row {
        id: cards

        readonly property real share: (panel.width - 2 * x - (panel.types.length - 1) * spacing) / panel.types.length

        x: panel.roomy ? 18 : 14
        y: x
        spacing: panel.roomy ? 14 : 10

        Repeater {
            model: panel.types
            delegate: panel.roomy ? card : button
        }
    }
    Component {
        id: card

        ItemCard {
            required property int modelData

            type: modelData
            width: cards.share
            height: 128
        }
    }
    Component {
        id: button

        ItemButton {
            required property int modelData

            type: modelData
            width: cards.share
        }
    }
}
