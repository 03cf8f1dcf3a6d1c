import QtQuick
import Fernhallow

/// The power-ups side by side. Where it is narrow they only have their names, and leave the right edge to the
/// notifications.
DetailsPanel {
    id: panel

    property var types: []

    readonly property bool wide: parent.width > 640
    readonly property real room: parent.width - (wide ? 0 : 70)

    width: wide ? Math.min(room, 22 + 330 * types.length) : room
    height: cards.height + 2 * cards.x + 4

    Row {
        id: cards

        readonly property real share: (panel.width - 2 * x - (panel.types.length - 1) * spacing) / panel.types.length

        x: panel.wide ? 18 : 14
        y: x
        spacing: panel.wide ? 14 : 10

        Repeater {
            model: panel.types
            delegate: panel.wide ? card : button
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
