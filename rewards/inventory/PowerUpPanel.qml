import QtQuick
import Fernhallow

/// The power-ups side by side, or one below the other where it is narrow.
DetailsPanel {
    id: panel

    property var types: []

    readonly property bool wide: parent.width > 640
    readonly property int columns: wide ? Math.min(3, types.length) : 1

    width: Math.min(parent.width, wide ? 22 + 330 * columns : parent.width)
    height: cards.height + 2 * cards.x + 4

    Grid {
        id: cards

        x: panel.wide ? 18 : 14
        y: x
        columns: panel.columns
        spacing: 14

        Repeater {
            model: panel.types

            ItemCard {
                required property int modelData

                type: modelData
                height: panel.wide ? 128 : 92
                width: (panel.width - 2 * cards.x - (panel.columns - 1) * cards.spacing) / panel.columns
            }
        }
    }
}
