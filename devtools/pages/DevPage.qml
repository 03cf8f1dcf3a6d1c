import QtQuick
import Fernhallow

/// A developer's page: its title, and below it what it holds, in one column that scrolls.
Item {
    id: page

    property alias title: heading.text
    default property alias content: column.data

    anchors.fill: parent

    InterfaceCanvas {
        TitleText { id: heading; x: Theme.margin; y: 20; width: parent.width - x - 96 }
        Flickable {
            anchors { fill: parent; topMargin: 84 }
            contentHeight: column.height + Theme.margin
            boundsBehavior: Flickable.StopAtBounds
            clip: true

            Column {
                id: column

                x: Theme.margin
                width: parent.width - 2 * x
                spacing: Theme.gap
            }
        }
    }
}
