import QtQuick
import Fernhallow

/// The panel of all power-ups. It replaces the panel from which it was opened, and has a button back.
DetailsPanel {
    id: panel

    property var types: []
    property alias backEnabled: back.enabled

    signal closed

    anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
    width: Math.min(parent.width, 680)
    height: content.height + 2 * content.y

    Row {
        id: content

        x: 20
        y: 20
        width: panel.width - 2 * x
        spacing: Theme.gap

        CircleButton {
            id: back

            anchors.verticalCenter: parent.verticalCenter
            width: 48
            height: 48
            tint: Theme.chip
            icon: "arrow-left"
            onClicked: panel.closed()
        }
        Repeater {
            model: panel.types

            ItemButton {
                required property int modelData

                type: modelData
                width: (content.width - back.width) / panel.types.length - content.spacing
            }
        }
    }
}
