import QtQuick
import Fernhallow

/// The entries of a manager's plan. Long plans stand in two columns.
Grid {
    id: list

    property var entries
    /// The unit of the gains, as an icon or a word.
    property string icon
    property string unit

    width: parent.width
    columns: entries.length > 4 ? 2 : 1
    spacing: 6

    Repeater {
        model: list.entries

        Rectangle {
            id: row

            required property var modelData
            readonly property bool narrow: width < 280

            width: (list.width - (list.columns - 1) * list.spacing) / list.columns
            height: narrow ? 60 : 44
            radius: Theme.innerCorner
            color: Theme.inset

            ProducerProduct { id: product; producerType: row.modelData.producerType }
            Localized { id: producer; key: product.producerNameKey }

            Icon { x: 8; anchors.verticalCenter: parent.verticalCenter; name: product.icon; size: 32 }
            BodyText {
                x: 48
                y: row.narrow ? 4 : 8
                width: row.width - x - 12 - (row.narrow ? 0 : gain.width + 8)
                height: 28
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Theme.smallText
                strong: true
                color: Theme.softText
                text: producer.text
            }
            Row {
                id: gain

                x: row.narrow ? 48 : row.width - width - 12
                y: row.narrow ? 28 : 8
                spacing: 5

                BodyText { height: 28; strong: true; text: row.modelData.gain + (list.unit ? " " + list.unit : "") }
                Icon { visible: list.icon; name: list.icon; size: 26 }
            }
        }
    }
}
