import QtQuick
import Fernhallow

/// A developer's page: its title, and below it the content in one scrolling column.
Item {
    id: page

    property alias title: heading.text
    /// Items that don't scroll: they are beside the column, or below it on an upright screen.
    property alias aside: aside.data
    default property alias content: column.data

    anchors.fill: parent

    InterfaceCanvas {
        id: canvas

        readonly property bool beside: aside.children.length > 0 && landscape
        readonly property bool below: aside.children.length > 0 && !landscape

        TitleText { id: heading; x: Theme.margin; y: 20; width: parent.width - x - 96 }
        Flickable {
            id: list

            y: 84
            width: canvas.beside ? canvas.width * 0.56 : canvas.width
            height: (canvas.below ? canvas.height * 0.64 : canvas.height) - y
            contentHeight: column.height + Theme.margin
            boundsBehavior: Flickable.StopAtBounds
            clip: true

            Column {
                id: column

                x: Theme.margin
                width: list.width - 2 * x
                spacing: Theme.gap
            }
            ScrollHint { list: list }
        }
        Item {
            id: aside

            x: canvas.beside ? list.width : Theme.margin
            y: canvas.beside ? list.y : list.y + list.height + Theme.gap
            width: canvas.width - x - Theme.margin
            height: canvas.height - y - Theme.margin
        }
    }
}
